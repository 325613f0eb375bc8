/*
 * Shows GameService.FastMove as it is at creation and writes later changes of the toggle back to
 * it. Without a game service the toggle starts off and its changes go nowhere.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud.Widgets;

/// <summary>Switches the battle's walks between fast and animated.</summary>
public sealed class FastTurnsTogle : ComponentUnderProfiler
{
    public required Toggle togle { get; init; }

    protected override void Created()
    {
        // Set before the handler is attached, so this first value isn't written back.
        togle.isOn = GameService.Get is not null && GameService.FastMove;
        togle.changed += isOn =>
        {
            if (GameService.Get is not null)
                GameService.FastMove = isOn;
        };
    }
}
