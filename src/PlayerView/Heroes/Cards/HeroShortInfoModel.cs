/*
 * Gathers what the short card shows about a hero into one value. GetShortHeroInfo reads most
 * numbers from the hero, the health from the provider, and describes up to three commands through
 * a local function that shares the computed might. A BattleHero also tells whether he is an enemy,
 * how likely he dodges and what others change for him; for other heroes these become false, 0 and
 * the text of what they offer. The numbers are those at the time of the call, so the controller
 * follows later changes of health separately.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>The values of a hero that matter in a fight.</summary>
public interface IHeroShortInfo
{
    /// <summary>
    /// A text key, which the view translates through its localized label, whereas the company text
    /// and the commands' names arrive ready to show.
    /// </summary>
    string nameId { get; }

    /// <summary>Whether the hero fights against the player in the current battle.</summary>
    bool isEnemy { get; }

    /// <summary>The chance in percent that the hero dodges what the player aims at him; 0 while nobody does.</summary>
    int dodgeChance { get; }

    /// <summary>What others change for the hero in the current battle; elsewhere what he gives to others.</summary>
    string company { get; }
    IHeroResource miniAvatar { get; }
    int level { get; }
    int health { get; }
    int speed { get; }
    int waterPoints { get; }
    int firePoints { get; }
    int airPoints { get; }
    int earthPoints { get; }
    ICommandShortInfo? firstCommand { get; }
    ICommandShortInfo? secondCommand { get; }
    ICommandShortInfo? thirdCommand { get; }
}

public interface IHeroShortInfoModel
{
    /// <summary>
    /// With allowInventory, equipment may count in the might and in the command descriptions; speed
    /// and the element points come from the hero as they are.
    /// </summary>
    IHeroShortInfo GetShortHeroInfo(IHero hero, IHeroesHealthProvider healthProvider, bool allowInventory);
}

public sealed class HeroShortInfoModel(
    IInterpreter interpreter,
    ICommandDescriptionInterpreter commandDescriptionInterpreter,
    HeroPropertiesHelper propertiesHelper,
    CompanyWords company
) : ObjectUnderProfiler, IHeroShortInfoModel
{
    public IHeroShortInfo GetShortHeroInfo(IHero hero, IHeroesHealthProvider healthProvider, bool allowInventory)
    {
        int might = hero.GetFinalMight(allowInventory, propertiesHelper);
        // The short name wins unless it is empty. Health is looked up under skinOfHero when that
        // is set, otherwise under the hero's own id: with id "a" and skinOfHero "b", the provider
        // is asked for "b".
        return new HeroShortInfo
        {
            nameId = hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId,
            isEnemy = hero is BattleHero { isEnemy: true },
            dodgeChance = hero is BattleHero aimed ? aimed.dodgeChance : 0,
            company = hero is BattleHero fighting ? fighting.TellCompany(company) : company.TellOffers(hero),
            miniAvatar = hero.miniAvatarResource,
            level = hero.currentLevel,
            health = healthProvider.GetHeroHealth(hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id),
            speed = hero.speed,
            waterPoints = hero.waterPoints,
            firePoints = hero.firePoints,
            airPoints = hero.airPoints,
            earthPoints = hero.earthPoints,
            firstCommand = Describe(hero.firstCommand),
            secondCommand = Describe(hero.secondCommand),
            thirdCommand = Describe(hero.thirdCommand),
        };

        // A missing command stays null, also once it is turned into the interface type, and the
        // view hides the panel of a null command. The might is worked out once above, so the three
        // descriptions rest on the same number.
        CommandShortInfo? Describe(IHeroCommand? command) =>
            command is null
                ? null
                : new(
                    command.icon,
                    interpreter.Translate(command.nameId),
                    commandDescriptionInterpreter.TranslateWithPrice(command, might, hero, allowInventory)
                );
    }

    /// <summary>
    /// All properties are required, so a value added here but not filled in GetShortHeroInfo fails
    /// to compile instead of showing as 0 or null.
    /// </summary>
    public readonly record struct HeroShortInfo : IHeroShortInfo
    {
        public required string nameId { get; init; }
        public required bool isEnemy { get; init; }
        public required int dodgeChance { get; init; }
        public required string company { get; init; }
        public required IHeroResource miniAvatar { get; init; }
        public required int level { get; init; }
        public required int health { get; init; }
        public required int speed { get; init; }
        public required int waterPoints { get; init; }
        public required int firePoints { get; init; }
        public required int airPoints { get; init; }
        public required int earthPoints { get; init; }
        public required ICommandShortInfo? firstCommand { get; init; }
        public required ICommandShortInfo? secondCommand { get; init; }
        public required ICommandShortInfo? thirdCommand { get; init; }
    }

    /// <summary>
    /// Name and description are already translated, so the panel puts them into its text without
    /// another lookup.
    /// </summary>
    public readonly record struct CommandShortInfo(ICommandResource iconResource, string name, string description) : ICommandShortInfo;
}
