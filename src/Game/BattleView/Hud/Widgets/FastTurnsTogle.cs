/*
 * Ties a toggle to GameService.FastMove: the toggle takes its first state from the game and writes
 * each later change back, as long as GameService.Get gives something.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Engine.Controls;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Hud.Widgets;

/// <summary>Switches the battle's walks between fast and animated.</summary>
public sealed class FastTurnsTogle : ComponentUnderProfiler
{
    public required Toggle togle { get; init; }

    protected override void Created()
    {
        togle.isOn = GameService.Get is not null && GameService.FastMove;
        // Subscribed after isOn is set, so the first state is not written back.
        togle.changed += isOn =>
        {
            if (GameService.Get is not null) GameService.FastMove = isOn;
        };
    }
}
