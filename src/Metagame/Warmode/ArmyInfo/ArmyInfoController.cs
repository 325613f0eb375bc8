/*
 * Turns an army's config entry into translated texts and a list of known heroes, and shows them in
 * a window. ArmyInfoControllerLoadingOperation wires the model, the view loader and the controller
 * together and registers the controller under GameData.Warmode. Activate then fills the window and
 * opens it. Clicks come back as view events: a hero's id leads to his full card, and an attack is
 * passed on through OnAttackArmy.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Warmode.ArmyInfo;

/// <summary>An army as the player reads about it: its texts are translated.</summary>
public interface IArmyInfo
{
    string armyName { get; }
    string armyDescription { get; }
    int totalHeroes { get; }
    /// <summary>
    /// The index runs from 0 to totalHeroes - 1; anything else throws, as it goes straight into the
    /// array.
    /// </summary>
    IArmyHeroInfo GetHeroInfo(int heroIndex);
}

public interface IArmyHeroInfo
{
    string id { get; }
    /// <summary>
    /// Still a text id, unlike the army's name and description, which are already translated.
    /// </summary>
    string nameId { get; }
    IHeroResource avatar { get; }
}

public interface IArmyInfoModel
{
    IArmyInfo GetArmyInfo(string armyId);
    IHero? GetHeroBy(string heroId);
}

public sealed class ArmyInfoModel(IEnemyArmiesConfig config, IHeroesRepository heroesRepository, IInterpreter interpreter)
    : ObjectUnderProfiler,
        IArmyInfoModel
{
    public IHero? GetHeroBy(string heroId) => heroesRepository.GetHeroBy(heroId);

    /// <summary>
    /// Heroes that the repository doesn't know come back as null and are dropped by OfType, and the
    /// rest keep their order. Three ids with one unknown give a totalHeroes of 2. The short name is
    /// preferred, and the full one is taken when the short id is empty.
    /// </summary>
    public IArmyInfo GetArmyInfo(string armyId) =>
        new ArmyInfo(
            interpreter.Translate(config.GetNameId(armyId)),
            interpreter.Translate(config.GetDescriptionId(armyId)),
            [
                .. config
                    .GetHeroes(armyId)
                    .Select(GetHeroBy)
                    .OfType<IHero>()
                    .Select(static hero => new ArmyHeroInfo(
                        hero.id,
                        hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId,
                        hero.avatarResource
                    )),
            ]
        );

    private sealed record ArmyInfo(string armyName, string armyDescription, ArmyHeroInfo[] heroes) : IArmyInfo
    {
        public int totalHeroes => heroes.Length;

        public IArmyHeroInfo GetHeroInfo(int heroIndex) => heroes[heroIndex];
    }

    private sealed record ArmyHeroInfo(string id, string nameId, IHeroResource avatar) : IArmyHeroInfo;
}

public interface IArmyInfoController
{
    event Action OnAttackArmy;
    void Activate(string armyId, bool canAttack);
}

/// <summary>Shows who belongs to the army in a province, and leads to the attack on it.</summary>
public sealed class ArmyInfoController(
    IArmyInfoModel model,
    IArmyInfoViewLoader viewLoader,
    IHeroInfoDisplay heroInfoDisplay,
    IHeroesHealthProvider heroesHealthProvider
) : ObjectUnderProfiler, IArmyInfoController
{
    private readonly KeptView<IArmyInfoView> window = new(viewLoader.LoadView);

    public event Action? OnAttackArmy;

    public void Activate(string armyId, bool canAttack)
    {
        // Handlers are added in the callback for the loaded view and not in Show. If the same view
        // were shown again, subscribing in Show would add them twice and one click would be
        // answered twice.
        window.Use(Show, loaded =>
        {
            loaded.OnHeroInfoRequired += ShowHero;
            loaded.OnAttackArmy += () => OnAttackArmy?.Invoke();
        });

        void Show(IArmyInfoView shown)
        {
            // The button and the texts are set before Open, so the window doesn't appear with the
            // former army in it.
            shown.LetAttack(canAttack);
            shown.FillWith(model.GetArmyInfo(armyId));
            shown.Open();
        }
    }

    private void ShowHero(string heroId)
    {
        // An id without a hero in the repository opens nothing.
        if (model.GetHeroBy(heroId) is { } hero)
            heroInfoDisplay.ShowFullInfo(new(hero, heroesHealthProvider, showInventoryInfo: true, singleMode: true));
    }
}

public sealed class ArmyInfoControllerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // The services asked for here have to be registered before this step runs. The extended
        // repository serves both the army's list and the hero cards, so a hero shown in the list
        // can be found again by his id.
        ArmyInfoModel model = new(
            servicesProvider.Require<IConfigsRepository>().GetConfig<IEnemyArmiesConfig>("")!,
            servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
            servicesProvider.Require<IInterpreter>()
        );
        servicesProvider.Register(
            new ArmyInfoController(
                model,
                new ArmyInfoViewLoader(new WarmodeComponentsLocator().armyInfoViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IHeroInfoDisplay>(),
                servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.MAX_HEALTH_PROVIDER)
            ),
            GameData.Warmode
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
