/*
 * Does enough for the quests by writing the statistics, then opens the quest board and takes a
 * reward with a real click. The storage shows whether it was taken, as the place of the quest
 * becomes empty.
 */
using Viruzurive.Game.Metagame.Quests;
using Viruzurive.Game.Metagame.Quests.Statistics;
using Viruzurive.Game.Metagame.Quests.Window;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Quests;

public sealed class QuestWindowTests
{
    [Fact]
    public void A_player_takes_what_he_has_earned_from_the_board()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        IQuestsStorage quests = game.Services.Require<IQuestsStorage>();
        string daily = quests.GetActiveQuest("D", 0);
        // There must be a quest to begin with, or the empty place awaited at the end would prove
        // nothing.
        Assert.NotEmpty(daily);
        DoAll(game.Services.Require<IUserStatistics>());

        game.Services.Require<QuestsController>().ShowView("");
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().IsWidgetOpened("QuestsDialog"));
        game.Click("ui/ID_TAKE");
        // The click may hit a daily or a limited quest, so it is enough that either place becomes
        // empty.
        game.RunUntil(() => quests.GetActiveQuest("D", 0).Length == 0 || quests.GetActiveQuest("T", 0).Length == 0);
    }

    private static void DoAll(IUserStatistics s)
    {
        (s.killedHeroesTotal, s.causedDamage, s.restoredAlliesXP, s.grabProvincesTotal, s.chestsOpened, s.heroesUpgradesTotal) = (100, 10_000, 10_000, 100, 100, 100);
    }
}
