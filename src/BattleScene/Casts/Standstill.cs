using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Fighters stand still for a moment when a blow lands, and the blow gains weight. The field around them goes on.</summary>
internal static class Standstill
{
    private const float Seconds = .07f;

    public static void Hold(params ReadOnlySpan<UnitView?> fighters)
    {
        foreach (UnitView? fighter in fighters)
            if (fighter?.animator.shown.current is { isEnded: false, timeScale: > 0 } movement)
                fighter.StartRoutine(Hold(movement));
    }

    private static IEnumerator Hold(TrackEntry movement)
    {
        float pace = movement.timeScale;
        movement.timeScale = 0;
        yield return Wait.Seconds(Seconds);
        movement.timeScale = pace;
    }
}
