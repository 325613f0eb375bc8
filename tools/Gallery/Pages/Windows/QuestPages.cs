/*
 * Shows the quest board and the statistics over the town, whose own Play runs first. For the
 * board, Prepare writes the quests into the preferences, and Play then sets the counters and opens
 * the tavern. QuestTakenPage goes on from that open board and takes a reward, so a change to
 * QuestsPage changes it too.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The board with a notice in each state: half done, with a deadline, done, new, not written yet.</summary>
public class QuestsPage() : TownPage(60)
{
    public override string name => "quests";

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        // With $$ only doubled braces are filled in, so the single ones remain JSON. The deadline
        // is a Unix time in seconds, written as text: 50,000 seconds from the page's clock, or 13
        // hours, 53 minutes and 20 seconds.
        platform.preferences.SetText(
            "collection_quests",
            $$"""
            {"AL0I":"LONG_10","AT0I":"RARE_05","AD0I":"DAY_06","AD1I":"DAY_05","ND2S":"{{clock.GetUtcNow().ToUnixTimeSeconds() + 50_000}}"}
            """
        );
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        // Comes after base.Play, because the GameRunner must already be in a scene to be found.
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IUserStatistics statistics = services.Require<IUserStatistics>();
        // The counters are set before the board opens, so that its notices show this progress from
        // the start.
        statistics.grabProvincesTotal = 3;
        statistics.chestsOpened = 1;
        statistics.killedHeroesTotal = 8;
        statistics.fireElementsGatheredTotal = 37;
        services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Quest, "Tavern");
        stage.Run(1.2f);
    }
}

/// <summary>The quest board after a reward was taken: its coins fly, and the next notice is being written.</summary>
public sealed class QuestTakenPage : QuestsPage
{
    public override string name => "quest-taken";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click("ui/ID_TAKE");
        stage.Run(.7f);
        // The question does not have to come. Without it the page ends .7 seconds after the reward
        // was taken, with it .7 seconds after the refusal.
        if (!stage.FindButtons("ui/ID_NO").Any())
            return;
        stage.Click("ui/ID_NO"); // a trailer would double it
        stage.Run(.7f);
    }
}

public sealed class StatisticsPage() : TownPage(60)
{
    public override string name => "statistics";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IUserStatistics statistics = services.Require<IUserStatistics>();
        // For each element the amount spent stays below the amount gathered, such as 1980 of 2210
        // for fire; keep that when changing numbers. All values are set before Show, so that the
        // window opens with them.
        statistics.grabProvincesTotal = 14;
        statistics.armiesDefeated = 3;
        statistics.stepsCompleted = 27;
        statistics.killedHeroesTotal = 412;
        statistics.causedDamage = 1_284_300;
        statistics.restoredAlliesXP = 48_900;
        statistics.chestsOpened = 31;
        statistics.bonusesTaken = 12;
        statistics.spellsUsedTotal = 960;
        statistics.fireSpellsUsageTotal = 420;
        statistics.waterSpellsUsageTotal = 180;
        statistics.airSpellsUsageTotal = 240;
        statistics.earthSpellsUsageTotal = 310;
        statistics.fireElementsGatheredTotal = 2210;
        statistics.waterElementsGatheredTotal = 1480;
        statistics.airElementsGatheredTotal = 1760;
        statistics.earthElementsGatheredTotal = 1905;
        statistics.fireElementsSpentTotal = 1980;
        statistics.waterElementsSpentTotal = 1210;
        statistics.airElementsSpentTotal = 1500;
        statistics.earthElementsSpentTotal = 1640;
        services.Require<IUserStatisticsDisplay>().Show();
        stage.Run(1.2f);
    }
}
