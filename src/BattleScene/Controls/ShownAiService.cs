/*
 * Plays a bot's spells and walks through the same scene steps that the player's units use, as
 * routines for the caller to run.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;

namespace Viruzurive.BattleScene.Controls;

/// <summary>Lets the player watch what bots do.</summary>
internal sealed class ShownAiService(SceneManager scene) : AiService
{
    public override IEnumerator ShowSpell(Spell spell, GroundCell? cell, float delay, Unit caster) => scene.steps.Cast(caster, spell, cell);

    public override IEnumerator ShowMove(IReadOnlyList<IntVector2> path, Unit caster)
    {
        // The selection is emptied before the first step, and AiUnitSelected follows only when the
        // walk has ended.
        SelectionManager.Empty(caster);
        yield return scene.steps.Walk(caster, [.. path]);
        SelectionManager.AiUnitSelected();
    }

    protected override object? Wait(float seconds) => Viruzurive.Engine.Routines.Wait.Seconds(seconds);
}
