/*
 * Checks that a second start, an hour after the first, leaves the stored time of the last daily
 * exchange as it was. The first game is closed before the second opens the same folder.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Quests;

namespace Viruzurive.Tests.Player.Quests;

public sealed class ExchangeAfterRestartTests
{
    [Fact]
    public void Whoever_starts_the_game_anew_waits_no_longer_for_an_exchange()
    {
        using FreshFolder folder = new();
        int before;
        using (WindowlessGame game = new(folder.path, gameTime: 1_700_000_000))
        {
            before = game.Get<IQuestsStorage>().GetQuestRejectTime(DailyQuestsManager.Type);
            game.EndFrame();
        }
        using WindowlessGame later = new(folder.path, gameTime: 1_700_003_600);
        Assert.Equal(before, later.Get<IQuestsStorage>().GetQuestRejectTime(DailyQuestsManager.Type));
    }
}
