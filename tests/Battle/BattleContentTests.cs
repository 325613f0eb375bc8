/*
 * Runs the content check over the game's own folder and expects no faults.
 */
using Viruzurive.Battle.Rules.Checks;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle;

public sealed class BattleContentTests
{
    [Fact]
    public void Nothing_in_the_games_data_spoils_a_battle() => Assert.Empty(BattleContentCheck.Run(ContentFolder.Find()));
}
