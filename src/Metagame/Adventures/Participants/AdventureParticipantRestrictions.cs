using Viruzurive.Core.Device;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Metagame.Adventures.Participants;

/// <summary>
/// The conditions for the hero of an adventure. They work like those for wearing a thing, and are described in the same words.
/// </summary>
/// <param name="interpreter">Translates the conditions; null where nobody reads them.</param>
public sealed class AdventureParticipantRestrictions(IAdventureParticipantRestrictionsConfig config, IInterpreter? interpreter)
    : ObjectUnderProfiler,
        IAdventureParticipantRestrictions
{
    private readonly InventoryRestrictions restrictions = new(
        config.empty
            ? null
            : new()
            {
                level = config.minHeroLevel,
                classes = Names(config.heroClass),
                races = Names(config.heroRace),
                kindreds = Names(config.heroKindred),
            }
    );

    public IEnumerable<string> nameKeys => restrictions.nameKeys;

    public bool Satisfy(IHero hero) =>
        restrictions.FallsUnder(hero.currentLevel, hero.heroRace?.id ?? "", hero.heroClass?.id ?? "", hero.heroKindred?.id ?? "");

    public string Localize() => interpreter is null ? "" : restrictions.GetInfoString(interpreter);

    private static string[] Names(string id) => id.Length == 0 ? [] : [id];
}

public interface IAdventureParticipantRestrictionsBuilder
{
    /// <returns>The conditions; null when this type has no such text in the chapter.</returns>
    IAdventureParticipantRestrictions? CreateFor(AdventureType adventureType, int chapterIndex, string staticText);
}

public sealed class AdventureParticipantRestrictionsBuilder(IAdventuresTypesConfig typesConfig, IInterpreter interpreter)
    : ObjectUnderProfiler,
        IAdventureParticipantRestrictionsBuilder
{
    public IAdventureParticipantRestrictions? CreateFor(AdventureType adventureType, int chapterIndex, string staticText) =>
        typesConfig.GetAdventureRestrictions(adventureType, chapterIndex, staticText) is { } config
            ? new AdventureParticipantRestrictions(config, interpreter)
            : null;
}
