/*
 * Stands in for the game's starters, noting what gets loaded and letting a test replace battles or
 * break one loading step. The factory methods build small subclasses of the game's loaders and
 * hand them to Note, which fills Started. When such a subclass is asked for its operations, it
 * passes the base's list through Spoil, which fills Operations and may put a Failure in place of
 * one of them. SampleBattle goes another way: its single Scene doesn't pass through Spoil. Both
 * lists grow as long as the object lives, unless a test clears them.
 */
using System.Runtime.CompilerServices;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Start.Starters;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Tests.Game.Start;

/// <summary>The game's own starters, with a battle that only brings its scene, and a battle tutorial if a test wants one.</summary>
internal sealed class SampleStarters : StarterFactory
{
    /// <summary>
    /// Type names in the order of creation, with a plus sign where the starter also loads the
    /// metagame data, such as "City+".
    /// </summary>
    public List<string> Started { get; } = [];
    public bool HasTutorial { get; init; }

    /// <summary>Battles load all that they need, but nobody fights them.</summary>
    public bool LoadsBattles { get; init; }

    /// <summary>
    /// The number of the loading operation that fails, counted over all starters. Every second one fails by an exception.
    /// </summary>
    public int? FailsAt { get; init; }
    /// <summary>
    /// Its length is also the counter for FailsAt, so clearing it starts the numbering again from
    /// 0.
    /// </summary>
    public List<string> Operations { get; } = [];

    public override DataLoader CreateCommon(IGameServicesProvider services, float progressFactor) =>
        Note(new Common(this, services, progressFactor));

    /// <summary>
    /// Without a tutorial nothing is noted in Started. With one, but without LoadsBattles, the
    /// entry reads "SampleBattle", just as for an ordinary battle.
    /// </summary>
    public override DataLoader? CreateBattleTutorial(IGameServicesProvider services, float progressFactor) =>
        !HasTutorial ? null : Note(LoadsBattles ? new Tutorial(this, services, progressFactor) : new SampleBattle(services));

    public override DataLoader CreateStartComics(IGameServicesProvider services, float progressFactor, Action shown) =>
        Note(new Comics(this, services, progressFactor, shown));

    public override DataLoader CreateCity(IGameServicesProvider services, bool loadMetagameData, float progressFactor) =>
        Note(new City(this, services, loadMetagameData, progressFactor), loadMetagameData);

    public override DataLoader CreateWarmode(IGameServicesProvider services, bool loadMetagameData, float progressFactor) =>
        Note(new War(this, services, loadMetagameData, progressFactor), loadMetagameData);

    /// <summary>
    /// Neither branch reads battleConfig, so a test may pass null for it here.
    /// </summary>
    public override DataLoader CreateBattle(IGameServicesProvider services, IBattleConfig battleConfig, float progressFactor) =>
        Note(LoadsBattles ? new Battle(this, services, progressFactor) : new SampleBattle(services));

    /// <summary>
    /// Not wrapped in a subclass, so Started gets the runtime type name of whatever loader the base
    /// returns.
    /// </summary>
    public override DataLoader CreateBattleInProgress(IGameServicesProvider services, float progressFactor, Action<bool> cancelled) =>
        Note(base.CreateBattleInProgress(services, progressFactor, cancelled));

    private DataLoader Note(DataLoader starter, bool withMetagame = false)
    {
        // Tests compare these names with literal strings, so renaming a nested starter changes
        // what they see.
        Started.Add(starter.GetType().Name + (withMetagame ? "+" : ""));
        return starter;
    }

    /// <summary>
    /// The collection expression runs the Select at once and keeps the results. A lazy sequence
    /// would count the operations again whenever a loader enumerated it twice.
    /// </summary>
    private IEnumerable<ILoadingOperation> Spoil(IEnumerable<ILoadingOperation> operations) =>
        [
            .. operations.Select(operation =>
            {
                // The name of the real operation is added even if a Failure then takes its place,
                // so a test can tell which one was broken.
                Operations.Add(operation.GetType().Name);
                // The index counts from 0 and includes the name just added. With FailsAt = 2 the
                // third operation throws; with 3 the fourth reports its failure by the event. When
                // FailsAt is null the comparison is false and nothing fails.
                return Operations.Count - 1 == FailsAt ? new Failure(byError: FailsAt % 2 == 0) : operation;
            }),
        ];

    /// <summary>
    /// This subclass and its siblings below exist to route the base's operations through Spoil; the
    /// loading itself stays that of the game.
    /// </summary>
    private sealed class Common(SampleStarters starters, IGameServicesProvider services, float progressFactor)
        : CommonDataLoader(services, progressFactor)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => starters.Spoil(base.GetDataLoadingOperations(servicesProvider, progressFactor));
    }

    private sealed class City(SampleStarters starters, IGameServicesProvider services, bool loadMetagameData, float progressFactor)
        : CityStarter(services, loadMetagameData, progressFactor)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => starters.Spoil(base.GetDataLoadingOperations(servicesProvider, progressFactor));
    }

    private sealed class War(SampleStarters starters, IGameServicesProvider services, bool loadMetagameData, float progressFactor)
        : WarmodeStarter(services, loadMetagameData, progressFactor)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => starters.Spoil(base.GetDataLoadingOperations(servicesProvider, progressFactor));
    }

    private sealed class Comics(SampleStarters starters, IGameServicesProvider services, float progressFactor, Action shown)
        : StartComicsLoader(services, progressFactor, shown)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => starters.Spoil(base.GetDataLoadingOperations(servicesProvider, progressFactor));
    }

    private sealed class Tutorial(SampleStarters starters, IGameServicesProvider services, float progressFactor)
        : BattleTutorialStarter(services, progressFactor)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => starters.Spoil(base.GetDataLoadingOperations(servicesProvider, progressFactor));

        /// <summary>
        /// Leaves out the base's work after loading, so the operations run but nothing is set going
        /// afterwards.
        /// </summary>
        protected override void DoPostLoadDataActions(IGameServicesProvider provider) { }
    }

    /// <summary>
    /// Brings its own battle with one hero on each side, whatever battle the game asked for.
    /// </summary>
    private sealed class Battle(SampleStarters starters, IGameServicesProvider services, float progressFactor)
        : BattleStarter(services, CreateSmallBattle(), progressFactor)
    {
        private static BattleConfig CreateSmallBattle() =>
            new()
            {
                mapName = "meadow_ford",
                playerHeroesIds = ["WREN"],
                enemyHeroesIds = ["FARMHAND"],
                battleInjection = new DefaultBattleInjection(),
            };

        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => starters.Spoil(base.GetDataLoadingOperations(servicesProvider, progressFactor));

        protected override void DoPostLoadDataActions(IGameServicesProvider provider) { }
    }

    /// <summary>
    /// Its operation is missing from Operations and can't be the one that FailsAt picks.
    /// </summary>
    private sealed class SampleBattle(IGameServicesProvider services) : DataLoader(services, 1)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        ) => [new Scene(servicesProvider)];
    }

    /// <summary>A battle that consists of an empty scene and can be asked to end.</summary>
    private sealed class Scene(IGameServicesProvider services) : LoadingOperationWithoutFailResult, IBattleLeaving
    {
        private const string Name = "Sample battle";

        /// <summary>
        /// Remembers which worlds already have the scene registered. The table is static but holds
        /// its keys weakly, so it doesn't keep the worlds of finished tests in memory.
        /// </summary>
        private static readonly ConditionalWeakTable<World, string> known = [];

        public override IEnumerator Perform()
        {
            World world = World.current;
            // TryAdd is false from the second battle in the same world on, so many laps through
            // the regimes register the scene once.
            if (known.TryAdd(world, Name))
                world.scenes.Register(Name, () => new[] { new SceneObject("field") });
            yield return world.scenes.LoadOverFrames(Name);
            // Reached only when the loader resumes the iterator after the yield, so the battle
            // isn't offered to others before its scene has had its turn to load.
            services.Register(this, GameData.Battle);
        }

        public void LeaveBattle() => services.Require<IBattleRegimeExit>().EnterRegime(GameRegime.Warmode);
    }

    /// <summary>A loading operation that fails. It throws an exception, or says that it can't go on and waits for ever.</summary>
    private sealed class Failure(bool byError) : ILoadingOperation
    {
        public event Action? OnFailed;

        public IEnumerator Perform()
        {
            // Perform is an iterator, so this is thrown at the first step of the enumeration and
            // not when Perform is called.
            if (byError)
                throw new InvalidOperationException("no such hero");
            // Also raised at the first step, so whoever wants to hear it must have subscribed by
            // then.
            OnFailed?.Invoke();
            // Ending here would look like a finished operation. The loader has to react to the
            // event and drop this enumeration by itself.
            while (true)
                yield return null;
        }
    }
}
