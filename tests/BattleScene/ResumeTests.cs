/*
 * Checks that a battle survives being cut off. Each stage is built on the same folder and level
 * with saving switched on, runs for a while and is disposed, and the next one must find the battle
 * as it was left. The first test compares hashes of the state, the second the turn and whether the
 * beginning is announced again.
 */
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;

namespace Viruzurive.Tests.BattleScene;

public sealed class ResumeTests
{
    private static readonly LevelConfig level = new()
    {
        levelName = "meadow_ford",
        player = ["WREN:PVP", "MOREL:PVP", "ORLEN:PVP"],
        enemy = ["RAIDER", "WOLF_SHAMAN", "SKELETON"],
    };

    /// <summary>The game ends in the middle of walks, casts, turn changes and the start itself. What was decided by then holds.</summary>
    [Fact]
    public void A_battle_that_is_cut_off_goes_on_where_it_was()
    {
        using FreshFolder folder = new();
        // The fixed seed makes every run of the test cut the battle after the same spans of time.
        Random chance = new(4);
        ulong? left = null;
        // Lives 0, 3, 6 and 9 last under 3 seconds, so that the start or the resuming itself is
        // cut too; the others last up to 40.
        for (int lives = 0; lives < 10; lives++)
        {
            using BattleStage battle = new(level, new SavedBattle(), folder: folder);
            Check(battle);
            battle.Run((float)chance.NextDouble() * (lives % 3 == 0 ? 3 : 40));
            left = StateHash.Of(battle.Scene.context);
        }
        using BattleStage last = new(level, new SavedBattle(), folder: folder);
        Check(last);
        // A missing context ends the wait too, for the pattern fails only while there is a context
        // without a winner.
        last.RunUntil(() => SceneManager.Context is not { winner: null }, mostSeconds: 3000);

        void Check(BattleStage battle)
        {
            battle.Preferences.SetBool("IsBattleInProgress", true);
            if (left is not null)
                Assert.Equal(left, StateHash.Of(battle.Scene.context));
        }
    }

    /// <summary>Later on "You begin" would be said of whoever is at turn then.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Who_begins_is_told_only_at_the_beginning(int turn, bool isTold)
    {
        using FreshFolder folder = new();
        using (BattleStage battle = new(level, new SavedBattle(), folder: folder))
        {
            battle.Preferences.SetBool("IsBattleInProgress", true);
            battle.RunUntil(() => battle.Scene.context.turn == turn && battle.Scene.context.control is not null);
            battle.Run(.1f);
        }
        using BattleStage later = new(level, new SavedBattle(), folder: folder);
        Assert.Equal(turn, later.Scene.context.turn);
        bool wasTold = false;
        later.RunUntil(() =>
        {
            // The banner may be gone again when control is given, so it is watched all along.
            wasTold |= later.Scene.uiManager.Notification.tall.canvasGroup.interactable;
            return later.Scene.context.control is not null;
        });
        Assert.Equal(isTold, wasTold);
    }

    private sealed class SavedBattle : BotsOnly
    {
        public override bool isSaveAvailable => true;
    }
}
