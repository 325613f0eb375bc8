using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene;

/// <summary>
/// Speeds up the enemy's turns for players who have chosen fast turns. The longer a turn takes, the faster time runs, so that even the
/// longest is over after six seconds.
/// </summary>
public sealed class HurriedTurns : ComponentUnderProfiler
{
    private const float Impatience = .6f; // grows with the square of the seconds

    private int turn;
    private float seconds;
    private bool hurries;

    public required SceneManager scene { get; init; }

    protected override void Frame()
    {
        SceneContext context = scene.context;
        if (turn != context.turn)
            (turn, seconds) = (context.turn, 0);
        // While a window or somebody's words hold the battle, nobody waits for the enemy.
        bool isHis =
            GameService.FastMove
            && context is { winner: null, isNobodysOwn: false, activeUnit: { team.isPlayers: false } enemy }
            && context.IsAiUnitControl(enemy)
            && !scene.status.IsBattleLogicLocked;
        if (isHis)
            seconds += world.time.realDelta;
        // The last blow of a battle sets a pace of its own, which is left alone.
        if (isHis || hurries)
            world.time.scale = isHis ? 1 + Impatience * seconds * seconds : 1;
        hurries = isHis;
    }

    protected override void Disabled()
    {
        if (hurries)
            world.time.scale = 1;
    }
}
