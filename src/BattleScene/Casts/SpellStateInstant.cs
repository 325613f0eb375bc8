using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.BattleScene.Casts;

/// <summary>A spell without bullets: its effect appears directly on the target.</summary>
public sealed class SpellStateInstant(SpellAction spellAction, Command scenario, CastChanges changes)
    : SpellState(spellAction, scenario, changes);
