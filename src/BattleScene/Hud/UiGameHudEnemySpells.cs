using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud;

/// <summary>A place for an enemy's spells. No template uses it: the tooltip beside a unit lists them.</summary>
public sealed class UiGameHudEnemySpells : ComponentUnderProfiler
{
    public InputTrigger[] spellButton { get; init; } = [];
    public SceneObject[] spellTooltips { get; init; } = [];
    public Label? unitUnfo { get; init; }
}
