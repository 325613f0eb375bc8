/*
 * Prepares the services of a battle that has no profile behind it. GetDataLoadingOperations first
 * registers in-memory stores for heroes and lessons, then returns the operations that load
 * commands, spells, heroes, their views and the pause. The stores go into the Battle section,
 * which DefaultBattleInjection clears when the battle is left, so they don't outlast it.
 */
using Viruzurive.BattleScene.Pause;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>
/// Loads all that is needed by a battle without a profile and a metagame. Stand-ins in memory answer in the profile's place.
/// </summary>
public class InjectionStarter(IGameServicesProvider servicesProvider, float progressFactor) : DataLoader(servicesProvider, progressFactor)
{
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        // The stores are registered before the operations are even constructed, so that each
        // operation can already find them in the container.
        servicesProvider.Register(new FakeHeroStorage(), GameData.Battle);
        servicesProvider.Register(new FakeTutorialStorage(), GameData.Battle);
        // Each operation gets a share of progressFactor: with the 1 that DefaultBattleInjection
        // passes, the spell book's info has .01 and each of the others .05.
        return
        [
            new CommandsLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new SpellBookInfoLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .01f),
            new SpellBookLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroClassesLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroKindredsLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroKindredLevelsLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroRacesLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroesLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroShortInfoViewLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new HeroFullInfoViewLoadingOperation(servicesProvider, GameData.Battle, progressFactor * .05f),
            new PauseLoadingOperation(servicesProvider, progressFactor * .05f),
        ];
    }

    /// <summary>Stands in for the store of lessons: all of them are over.</summary>
    public sealed class FakeTutorialStorage : ObjectUnderProfiler, ITutorialStorage
    {
        /// <summary>This event is never raised, so listeners aren't stored.</summary>
        public event Action<string> OnCompletedScenarioAdded
        {
            add { }
            remove { }
        }

        /// <summary>
        /// The active scenario and its step are the only things kept here, and only in memory.
        /// </summary>
        public string activeScenario { get; set; } = "";
        public string activeScenarioStep { get; set; } = "";
        public bool mainTutorialCompleted => true;

        /// <summary>
        /// False for each id, even after SetScenarioCompleted, which keeps nothing. Only
        /// mainTutorialCompleted reports anything as done.
        /// </summary>
        public bool ScenarioCompleted(string scenarioId) => false;

        /// <summary>
        /// Stays true even after SetScenarioInPendingState was called with false.
        /// </summary>
        public bool IsScenarioInPendingState(string scenarioId) => true;

        public void SetScenarioCompleted(string scenarioId) { }

        public void ResetScenario(string scenarioId) { }

        public void SetScenarioInPendingState(string scenarioId, bool pending) { }
    }
}
