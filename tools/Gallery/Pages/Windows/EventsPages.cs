using Viruzurive.Common.Content;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Gallery.Pages.Lessons;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Events;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>Game events on a Saturday, one for the week and one for the weekend, or on the day on which the one after --id begins.</summary>
public abstract class EventsPage() : OldTownPage(60)
{
    protected override TimeProvider clock => id is null ? OnSaturday(21) : new SetDate(BeginningOf(id));

    protected static IGameEventsRepository events => services.Require<IGameEventsRepository>();

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IBattleEventsToMetagameReporter battles = services.Require<IBattleEventsToMetagameReporter>();
        battles.ReportDamagedCaused(720, "Tower");
        battles.ReportDamagedCaused(1300, "Warmode");
        Open(stage);
        stage.Run(1.2f);
    }

    /// <param name="day">The day of February 2026. Different Saturdays show different pairs of events.</param>
    protected static TimeProvider OnSaturday(int day) => new SetDate(new(2026, 2, day, 12, 0, 0, TimeSpan.Zero));

    protected virtual void Open(Stage stage) => services.Require<IGameEventsList>().Show();

    private static DateTimeOffset BeginningOf(string eventId)
    {
        string file = ContentFolder.Find().PathOf("Metagame/GameEventsConfig.json");
        TolerantList<GameEventSettings> all = StrictJson.ReadFile<GameEventsParametersConfig>(file).eventsSettings;
        GameEventSettings found = all.FirstOrDefault(evt => evt.id == eventId)
            ?? throw new ArgumentException($"There is no event \"{eventId}\", only {string.Join(", ", all.Select(evt => evt.id))}.");
        return DateTimeOffset.FromUnixTimeSeconds(found.startDate);
    }
}

/// <summary>The list of game events.</summary>
public sealed class EventsListPage : EventsPage
{
    public override string name => "events";
    public override bool takesId => true;
}

/// <summary>The events' button in the town.</summary>
public sealed class EventsButtonPage : EventsPage
{
    public override string name => "events-button";

    protected override void Open(Stage stage) { }
}

/// <summary>The list of game events with at most the given number of cards.</summary>
public abstract class SomeEventsPage(string pageName, int cards) : EventsPage
{
    public override string name => pageName;

    protected override void Open(Stage stage)
    {
        base.Open(stage);
        stage.Run(1);
        GameEventsListView view = stage.world.scenes.Find<GameEventsListView>()!;
        view.CloseInstantly();
        view.FillWith([.. events.allEvents.OrderBy(evt => evt.currentState == GameEventState.Active ? 0 : 1).Take(cards)], int.MaxValue);
        view.Open();
    }
}

public sealed class OneEventPage() : SomeEventsPage("events-1", 1);

public sealed class AllEventsPage() : SomeEventsPage("events-all", int.MaxValue);

/// <summary>A single event, with a reward that can be taken.</summary>
public class EventPage : EventsPage
{
    public override string name => "event";

    protected override void Open(Stage stage) => services.Require<IGameEventDetails>().Show(events.GetEventBy("BRUISES")!, null);
}

/// <summary>An event that asks for items, some of which the player has found.</summary>
public sealed class GivingEventPage : EventsPage
{
    public override string name => "event-giving";
    protected override TimeProvider clock { get; } = OnSaturday(28);

    protected override void Open(Stage stage)
    {
        services.Require<IGameEventsObjectsRepository>().AddObjectsAmount("PAWN", 4);
        IGameEvent game = events.GetEventBy("ADJOURNED_GAME")!;
        game.DoExpenses();
        services.Require<IGameEventDetails>().Show(game, null);
    }
}

/// <summary>A stage's reward in its window, before the player has taken it.</summary>
public class EventPrizePage : EventPage
{
    public override string name => "event-prize";

    protected override void Open(Stage stage)
    {
        base.Open(stage);
        stage.Run(1);
        stage.Click("game_events/ID_REWARDS");
        stage.Run(1);
        stage.Click("ui/ID_TAKE");
    }
}

/// <summary>All that an event gives, after the first stage's reward has been taken.</summary>
public sealed class EventRewardsPage : EventPrizePage
{
    public override string name => "event-rewards";

    protected override void Open(Stage stage)
    {
        base.Open(stage);
        stage.Run(1);
        stage.Press(Key.Enter);
        stage.Run(2);
    }
}

/// <summary>The rewards of two events that ended before the player had taken them.</summary>
public sealed class EventsOverPage : EventsPage
{
    public override string name => "events-over";

    protected override void Open(Stage stage)
    {
        IGameEventProgressStorage storage = services.Require<IGameEventProgressStorage>();
        foreach (string id in (string[])["CENSUS", "LOST_NAME"])
        {
            for (int stageNo = 1; stageNo <= 2; stageNo++)
                storage.AddPendingReward(id, 0, stageNo);
            storage.ActivatePendingRewards(id);
        }
        services.Require<IGameEventsPendingRewardsPresenter>().ApplyRewards(null);
    }
}

/// <summary>Osbert's tip about game events.</summary>
public sealed class EventsLessonPage : EventsPage
{
    public override string name => "tip-events";

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        MapTipPage.SkipFirstSteps(platform);
    }

    protected override void Open(Stage stage)
    {
        stage.Run(1);
        MapTipPage.ReadAll<TextWithImageTutorialPopup>(stage);
    }
}
