/*
 * Pairs a spell with its button on one scene object, so that the panel can find the button by
 * spell and destroy both together.
 */
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Engine.Controls;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Hud;

/// <summary>The button of one spell.</summary>
public sealed class UiGameHudSpell : ComponentUnderProfiler
{
    public required Spell spell { get; init; }
    public required Button button { get; init; }

    public void ActivateState(HudSpellState state)
    {
    }
}
