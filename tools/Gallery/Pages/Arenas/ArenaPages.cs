/*
 * Builds pictures of the arena by writing a player's progress into the services and storages and
 * then letting the game's own controllers and buttons react to it. Pages stack by inheritance:
 * Play runs its base first, so ArenaBattlePage goes through the hall, the saved waves, the choice
 * of the team and the attack, in that order. Progress is kept under the mode's name and the
 * event's id, so a page that builds on another must use the same two. State is stored before the
 * call or click that shows it, and a short run of the stage then lets the screen change.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Gallery.Pages.Arenas;

/// <summary>The arena's hall as a player finds it on a Saturday.</summary>
public class ArenaPage(string pageName) : TownPage(60)
{
    public ArenaPage()
        : this("arena") { }

    public override string name => pageName;
    /// <summary>
    /// The fixed day is a Saturday, so the events that Open finds don't depend on when the gallery
    /// runs. Another day may leave a mode without an open event, and Open would then throw.
    /// </summary>
    protected override TimeProvider clock { get; } = new SetDate(new(2027, 1, 9, 12, 0, 0, TimeSpan.Zero));

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // The heroes are unlocked before the hall opens. ArenaLadderPage later takes three of them
        // into its run and leaves GRUSHA out.
        foreach (string hero in (string[])["ALDOUS", "WREN", "IRIAM", "GRUSHA"])
            services.Require<IHeroesUnlocker>().Unlock(hero, 12);
        services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Arena, "Colliseum");
        stage.Run(1.2f);
    }

    /// <summary>The first open event of this mode.</summary>
    protected static IArenaModeEvent Open(ArenaMode mode) =>
        services
            .Require<IArenaModeEventsRepository>()
            .AllEvents.First(provider => provider.mode == mode && provider.closestEvent is { isAccessOpened: true })
            .closestEvent!;
}

/// <summary>An event in each of its states: begun, open, closed, and for a larger town.</summary>
public sealed class ArenaStatesPage() : ArenaPage("arena-states")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IConfigsRepository configs = services.Require<IConfigsRepository>();
        ILadderConfig three = configs.GetConfig<ILadderConfig>("Survival")!,
            one = configs.GetConfig<ILadderConfig>("OneVsOne")!;
        // The items pair a sample event, which supplies state and timer, with a real ladder event
        // from the configs. The hall must already be open, since its view is looked up here.
        stage
            .world.scenes.Find<ArenaView>()!
            .FillWith([
                new(new SampleEvent(ArenaEventStatus.Started, 150_000), three.GetEventBy("UNTIL_SOUP")!, isFree: true),
                new(new SampleEvent(ArenaEventStatus.Opened, 40_000), one.GetEventBy("AFTER_YOU")!, isFree: false),
                new(new SampleEvent(ArenaEventStatus.Closed, 200_000), three.GetEventBy("LIGHTS_OUT")!, isFree: false),
                new(new SampleEvent(ArenaEventStatus.Locked, 0), one.GetEventBy("NO_HARD_FEELINGS")!, isFree: false),
            ]);
        stage.Run(.3f);
    }

    /// <summary>
    /// An event whose state is fixed by its constructor, so that states which the calendar wouldn't
    /// bring together can be shown side by side.
    /// </summary>
    private sealed class SampleEvent(ArenaEventStatus status, int timer) : IArenaModeEvent
    {
        /// <summary>
        /// Handlers are accepted and dropped, here and in the events below: status and timer can't
        /// change, so there is nothing to raise.
        /// </summary>
        public event Action<IArenaModeEvent> OnUnlocked
        {
            add { }
            remove { }
        }
        public event Action<IArenaModeEvent> OnAccessOpened
        {
            add { }
            remove { }
        }
        public event Action<IArenaModeEvent> OnAccessClosed
        {
            add { }
            remove { }
        }
        public event Action<IArenaModeEvent, int> OnTimerChanged
        {
            add { }
            remove { }
        }

        public int startTime => 0;
        public int changeTimerTime => 0;
        public int endTime => 0;
        public string id => "";
        public ArenaMode mode => ArenaMode.Survival;
        public bool hasFreeEntrance => false;
        public bool justSaved { get; set; }
        public int currentWave => 0;
        /// <summary>
        /// The three flags follow from status: Locked makes them all false, Opened gives true,
        /// true, false, and Started makes them all true.
        /// </summary>
        public bool isUnlocked => status != ArenaEventStatus.Locked;
        public bool isAccessOpened => status is ArenaEventStatus.Opened or ArenaEventStatus.Started;
        public bool isStarted => status == ArenaEventStatus.Started;
        public int unlockLevel => 36;

        public ArenaEventStatus GetStatus() => status;

        /// <summary>
        /// The time doesn't run down: 40_000 stays 40_000 however long the stage runs.
        /// </summary>
        public int GetTimerTime() => timer;

        public void Start(Action? OnEventLaunched) { }

        public bool IsAccessOpenningInInterval(int timeInterval) => true;
    }
}

/// <summary>An event in which four waves are won.</summary>
public class ArenaEventPage(string pageName) : ArenaPage(pageName)
{
    public ArenaEventPage()
        : this("arena-event") { }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IArenaModeEvent opening = Open(ArenaMode.Survival);
        IArenaModeStorage storage = services.Require<IArenaModeStorage>("Survival");
        // The time, the wave and the flag are stored before ReturnToCityBuilder, so that the
        // controller finds a run that has just been saved.
        storage.SetLastGameTime(opening.id, services.Require<IClock>().gameTime);
        storage.SetCurrentWave(opening.id, 4);
        storage.SetJustSaved(opening.id, true);
        services.Require<IArenaController>().ReturnToCityBuilder(null);
        stage.Run(1.2f);
    }
}

/// <summary>The choice of the team for the fifth wave.</summary>
public class ArenaLadderPage(string pageName) : ArenaEventPage(pageName)
{
    public ArenaLadderPage()
        : this("arena-wave") { }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // Uses the same storage and event as the base page, so the heroes join the run whose four
        // waves are already stored.
        LadderRun run = LadderRun.Of(services.Require<IArenaModeStorage>("Survival"), Open(ArenaMode.Survival).id);
        // IRIAM's 0 shows a hero without health beside two who have some left. A hero is added to
        // the run before his health is set.
        foreach ((string hero, int health) in ((string, int)[])[("ALDOUS", 60), ("WREN", 45), ("IRIAM", 0)])
        {
            run.Add(hero);
            run.SetHealth(hero, health);
        }
        stage.Click("arena/ID_CONTINUE");
        stage.Run(1.2f);
    }
}

/// <summary>
/// A battle that is reached through the arena's own buttons, instead of being loaded from a
/// LevelConfig as in BattlePage.
/// </summary>
public class ArenaBattlePage(string pageName) : ArenaLadderPage(pageName)
{
    public ArenaBattlePage()
        : this("arena-battle") { }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click("ui/ID_ATTACK");
        SeeBattle(stage);
    }
}

/// <summary>A wave that is won, after which another may come.</summary>
public sealed class ArenaWonPage() : ArenaBattlePage("arena-won")
{
    public override float seconds => 5;

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        LastBlows.StrikeInTurn(stage);
    }
}

/// <summary>
/// The open duel event is started directly, without a click in the hall and without a callback for
/// its launch.
/// </summary>
public sealed class ArenaDuelPage() : ArenaPage("arena-duel")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        Open(ArenaMode.OneVsOne).Start(null);
        stage.Run(1.2f);
    }
}

/// <summary>The end of a run through five waves.</summary>
public sealed class ArenaEndPage() : ArenaPage("arena-end")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IArenaModeEvent opening = Open(ArenaMode.OneVsOne);
        IArenaModeStorage storage = services.Require<IArenaModeStorage>("OneVsOne");
        storage.SetLastGameTime(opening.id, services.Require<IClock>().gameTime);
        storage.SetCurrentWave(opening.id, 5);
        // Unlike ArenaEventPage, this marks the run as finished, not as saved, and it must do so
        // before TryEndArenaMode is called.
        storage.SetJustFinished(opening.id, true);
        services.Require<IArenaController>().TryEndArenaMode(null);
        stage.Run(1.2f);
    }
}
