/*
 * Checks that RestOfBattle finds the winner of a battle left halfway, mainly by playing the same
 * battle on with BotBattle and comparing both ends. A started GameService comes first; then a
 * BotBattle is built from a level, its context goes to RestOfBattle, and the winner is read once
 * IsDone holds. The service is reached through a static property, so both tests release it after
 * their last battle.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle.Simulation;

public sealed class RestOfBattleTests
{
    [Fact]
    public void Who_leaves_gets_the_end_that_he_would_have_seen()
    {
        ContentFolder content = ContentFolder.Find();
        new GameService(BattleContent.Load(content), new BattleGameConfig()).Start();
        LevelConfig level = new()
        {
            levelName = "judgement_oak",
            player = ["WARLORD"],
            enemy = ["SQUIRE_6", "SQUIRE", "SQUIRE"],
        };
        List<(int?, int?)> ends = [];
        for (int seed = 1; seed <= 12; seed++)
        {
            BotBattle watched = new(level, GroundJson.Load(content, level.levelName), new RandomGenerator(seed));
            // Up to eight turns come first, so that the rest begins in the middle of a battle. One
            // that ends sooner stops the loop.
            for (int turn = 0; turn < 8 && !watched.isOver; turn++)
                watched.PlayTurn();
            RestOfBattle left = new(watched.context);
            left.Start();
            OtherThreads.WaitUntil(() => left.IsDone);
            // The watched battle goes on after IsDone, so PlayTurn doesn't change the context
            // while the rest is being worked out.
            while (watched.context.winner is null)
                watched.PlayTurn();
            ends.Add((watched.context.winner?.id, left.winner));
            watched.Release();
        }
        Assert.Null(EndOfLongBattle(level, content));
        GameService.Get?.Release();
        Assert.All(ends, static end => Assert.Equal(end.Item1, end.Item2));
        // Equal pairs would also come out if one side won all twelve battles. As each pair is
        // equal by now, two distinct pairs mean two different winners.
        Assert.True(ends.Distinct().Count() == 2, "Both sides win now and then.");
    }

    [Fact]
    public void Whom_the_player_has_led_fights_on_without_him()
    {
        ContentFolder content = ContentFolder.Find();
        new GameService(BattleContent.Load(content), new BattleGameConfig()).Start();
        LevelConfig level = new()
        {
            levelName = "judgement_oak",
            player = ["GRUSHA", "SIGRUN", "MERCENARY_30"],
            enemy = ["FARMHAND"],
        };
        BotBattle watched = new(level, GroundJson.Load(content, level.levelName), new RandomGenerator(1));
        // Leaves the player's three units without an AI node, the state in which the rest must
        // still get them to fight.
        watched.match.team1.units.ForEach(static unit => unit.aiNode = null);
        RestOfBattle left = new(watched.context);
        left.Start();
        OtherThreads.WaitUntil(() => left.IsDone);
        int player = watched.match.team1.id;
        watched.Release();
        GameService.Get?.Release();
        Assert.Equal(player, left.winner);
    }

    /// <summary>After twenty rounds nobody wins any more.</summary>
    private static int? EndOfLongBattle(LevelConfig level, ContentFolder content)
    {
        BotBattle watched = new(level, GroundJson.Load(content, level.levelName), new RandomGenerator(1));
        // No turn has been played here, so the round count alone makes this battle a long one.
        watched.match.team1.round = watched.match.team2.round = 20;
        RestOfBattle left = new(watched.context);
        left.Start();
        OtherThreads.WaitUntil(() => left.IsDone);
        watched.Release();
        return left.winner;
    }
}
