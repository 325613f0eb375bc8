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
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IUserStatistics statistics = services.Require<IUserStatistics>();
        (statistics.grabProvincesTotal, statistics.chestsOpened, statistics.killedHeroesTotal, statistics.fireElementsGatheredTotal) = (
            3,
            1,
            8,
            37
        );
        services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Quest, "Tavern");
        stage.Run(1.2f);
    }
}

/// <summary>The coins are on their way, and the next notice is being written.</summary>
public sealed class QuestTakenPage : QuestsPage
{
    public override string name => "quest-taken";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click("ui/ID_TAKE");
        stage.Run(.7f);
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
        (statistics.grabProvincesTotal, statistics.armiesDefeated, statistics.stepsCompleted, statistics.killedHeroesTotal) = (
            14,
            3,
            27,
            412
        );
        (statistics.causedDamage, statistics.restoredAlliesXP, statistics.chestsOpened, statistics.bonusesTaken) = (
            1_284_300,
            48_900,
            31,
            12
        );
        (
            statistics.spellsUsedTotal,
            statistics.fireSpellsUsageTotal,
            statistics.waterSpellsUsageTotal,
            statistics.airSpellsUsageTotal,
            statistics.earthSpellsUsageTotal
        ) = (960, 420, 180, 240, 310);
        (
            statistics.fireElementsGatheredTotal,
            statistics.waterElementsGatheredTotal,
            statistics.airElementsGatheredTotal,
            statistics.earthElementsGatheredTotal
        ) = (2210, 1480, 1760, 1905);
        (
            statistics.fireElementsSpentTotal,
            statistics.waterElementsSpentTotal,
            statistics.airElementsSpentTotal,
            statistics.earthElementsSpentTotal
        ) = (1980, 1210, 1500, 1640);
        services.Require<IUserStatisticsDisplay>().Show();
        stage.Run(1.2f);
    }
}
