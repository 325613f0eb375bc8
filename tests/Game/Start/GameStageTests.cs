/*
 * Checks the path on which GameStage's constructor fails: the error must carry the logged text,
 * and another Stage must open afterwards.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Game.Start;

public sealed class GameStageTests
{
    [Fact]
    public void A_game_that_does_not_start_leaves_the_screen_to_the_next_and_names_what_was_logged()
    {
        using FreshFolder folder = new();
        InvalidOperationException fault = Assert.Throws<InvalidOperationException>(() => new GameStage(folder.path, before: _ =>
            {
                // Logged before the throw, because the constructor's catch gathers logged errors
                // into its message.
                Log.Error("The cat sits on the map.");
                throw new IOException();
            }));
        Assert.Contains("The cat sits on the map.", fault.Message, StringComparison.Ordinal);
        using Stage next = new();
    }
}
