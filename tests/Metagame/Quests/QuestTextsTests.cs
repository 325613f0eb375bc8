/*
 * Looks for texts that don't fit in the quest board and the chronicle, in two languages and window
 * sizes, and checks how large numbers are shortened. The windows are filled with the real quests
 * and with long values, and after each filling Look lets the stage run and collects the faults.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Quests;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.Statistics;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Metagame.Quests;

public sealed class QuestTextsTests : IDisposable
{
    private readonly GameTexts texts = new();

    public void Dispose() => texts.Dispose();

    [Theory]
    [InlineData("en", 1280, 720)]
    [InlineData("ru", 1024, 768)]
    public void Every_quest_fits_on_the_board_and_every_number_into_the_chronicle(string language, int width, int height)
    {
        texts.language = language;
        using WindowStage game = new(width, height);
        // Faults are gathered and judged only at the end, so one run names them all.
        List<string> faults = [];
        QuestsDialog board = game.Make<QuestsDialog>("Metagame/UI/Widgets/QuestsWidget");
        board.Open();
        RewardInfo reward = new();
        reward.SetRewardData("res1", "", null, 14_400, "", "");
        reward.SetRewardData("res2", "", null, 45, "", "");
        // Each list is shown in groups as large as the board: with 3 places, 7 quests make groups
        // of 3, 3 and 1. After a shorter last group the other places keep the quests from before.
        foreach (string list in (string[])["LinearQuests", "DailyQuests", "LimitedQuests"])
        foreach (
            QuestRecord[] together in StrictJson
                .ReadFile<QuestsParametersConfig>(ContentFolder.Find().PathOf($"Metagame/Quests/{list}.json"))
                .records.Chunk(board.items.Length)
        )
        {
            for (int i = 0; i < together.Length; i++)
                board.SetQuestInfo(
                    i,
                    new QuestInfo(
                        TextValues.Fill(Localization.Loc(together[i].titleId), "{amount}", "4800"),
                        Localization.Loc(together[i].descriptionId),
                        reward,
                        new TaskProgress(4799, 4800),
                        completed: false,
                        new CountDownTimerText(250_000),
                        canRenew: true
                    )
                );
            Look(board, list);
        }
        // The two other states of a place: one that counts down to its next quest and one that
        // waits for updates.
        board.SetQuestInfo(0, new QuestInfo(new CountDownTimerText(3599)));
        board.SetQuestInfo(1, new WaitForUpdatesQuestInfo(new Texts()));
        Look(board, "waiting");
        board.CloseInstantly();

        UserStatisticsView chronicle = game.Make<UserStatisticsView>("Metagame/UI/Widgets/StatisticsView");
        chronicle.FillWith("Larkenfold am See", 215, new UserStatistics(new Full()));
        chronicle.Open();
        Look(chronicle, "chronicle");
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Time runs first so that the new texts are laid out. Each fault is marked with what was
        // shown, as in "waiting: ...".
        void Look(Widget window, string what)
        {
            game.Run(.3f);
            faults.AddRange(TextFaults.In(window.sceneObject).Select(fault => $"{what}: {fault}"));
        }
    }

    /// <summary>
    /// Shortening cuts off and doesn't round: 999,999 becomes 999K, not 1000K. Numbers below 10,000
    /// stay whole.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(9999, "9999")]
    [InlineData(10_000, "10K")]
    [InlineData(999_999, "999K")]
    [InlineData(1_000_000, "1M")]
    public void Large_numbers_are_short(int value, string text) => Assert.Equal(text, StatisticsParamItem.Write(value));

    private sealed class Texts : IInterpreter
    {
        public string Translate(string key) => Localization.Loc(key);
    }

    private sealed class Full : IStatisticsStorage
    {
        /// <summary>
        /// Fills each statistic with the largest number that is still written in full.
        /// </summary>
        public string GetStatisticsValue(string key, string defaultValue) => "9999";

        /// <summary>
        /// Showing the chronicle may only read, so an attempt to store something fails the test.
        /// </summary>
        public void SetStatisticsValue(string key, string value) => throw new InvalidOperationException("Only the rules count.");
    }
}
