using Viruzurive.Engine.Stages;
using Viruzurive.Game.Metagame.Quests.Statistics;
using Viruzurive.Game.Metagame.Quests.Statistics.Window;
using Viruzurive.Game.Metagame.Quests.Window;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The board with something in every state: half done, done, waiting.</summary>
public sealed class QuestsPage() : PursePage("quests")
{
    protected override bool isInTown => true;

    protected override void Play(Stage stage)
    {
        IUserStatistics statistics = services.Require<IUserStatistics>();
        (statistics.killedHeroesTotal, statistics.fireElementsGatheredTotal, statistics.causedDamage, statistics.grabProvincesTotal) = (24, 17, 640, 1);
        (statistics.spellsUsedTotal, statistics.restoredAlliesXP) = (12, 250);
        statistics.IncreaseBattlesWonWithHeroRace("HUMAN");
        services.Require<QuestsController>().ShowView("");
        stage.Run(1.2f);
    }
}

public sealed class StatisticsPage() : PursePage("statistics")
{
    protected override bool isInTown => true;

    protected override void Play(Stage stage)
    {
        IUserStatistics statistics = services.Require<IUserStatistics>();
        (statistics.grabProvincesTotal, statistics.armiesDefeated, statistics.stepsCompleted, statistics.killedHeroesTotal) = (14, 3, 27, 412);
        (statistics.causedDamage, statistics.restoredAlliesXP, statistics.chestsOpened, statistics.bonusesTaken) = (1_284_300, 48_900, 31, 12);
        (statistics.spellsUsedTotal, statistics.fireSpellsUsageTotal, statistics.waterSpellsUsageTotal, statistics.airSpellsUsageTotal, statistics.earthSpellsUsageTotal) = (960, 420, 180, 240, 310);
        (statistics.fireElementsGatheredTotal, statistics.waterElementsGatheredTotal, statistics.airElementsGatheredTotal, statistics.earthElementsGatheredTotal) = (2210, 1480, 1760, 1905);
        (statistics.fireElementsSpentTotal, statistics.waterElementsSpentTotal, statistics.airElementsSpentTotal, statistics.earthElementsSpentTotal) = (1980, 1210, 1500, 1640);
        services.Require<IUserStatisticsDisplay>().Show();
        stage.Run(1.2f);
    }
}
