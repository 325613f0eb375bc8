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
        Random chance = new(4);
        ulong? left = null;
        for (int lives = 0; lives < 10; lives++)
        {
            using BattleStage battle = new(level, new SavedBattle(), folder: folder);
            Check(battle);
            battle.Run((float)chance.NextDouble() * (lives % 3 == 0 ? 3 : 40));
            left = StateHash.Of(battle.Scene.context);
        }
        using BattleStage last = new(level, new SavedBattle(), folder: folder);
        Check(last);
        last.RunUntil(() => SceneManager.Context is not { winner: null }, mostSeconds: 3000);

        void Check(BattleStage battle)
        {
            battle.Preferences.SetBool("IsBattleInProgress", true);
            if (left is not null)
                Assert.Equal(left, StateHash.Of(battle.Scene.context));
        }
    }

    private sealed class SavedBattle : BotsOnly
    {
        public override bool isSaveAvailable => true;
    }
}
