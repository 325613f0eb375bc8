using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView;

namespace Viruzurive.BattleScene.Controls;

/// <summary>Lets the player watch what bots do.</summary>
internal sealed class ShownAiService(SceneManager scene) : AiService
{
    private const float BriefThought = .2f;

    public override IEnumerator ShowSpell(Spell spell, GroundCell? cell, float delay, Unit caster) => scene.steps.Cast(caster, spell, cell);

    public override IEnumerator ShowMove(IReadOnlyList<IntVector2> path, Unit caster)
    {
        SelectionManager.Empty(caster);
        yield return scene.steps.Walk(caster, [.. path]);
        SelectionManager.AiUnitSelected();
    }

    /// <summary>Whoever wants quick steps doesn't want to watch the enemy think either.</summary>
    protected override object? Wait(float seconds) =>
        Viruzurive.Engine.Routines.Wait.Seconds(GameService.FastMove ? MathF.Min(seconds, BriefThought) : seconds);
}
