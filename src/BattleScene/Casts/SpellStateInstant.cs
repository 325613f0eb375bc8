using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Nothing flies: the spell is where it hits.</summary>
public sealed class SpellStateInstant(SpellAction spellAction, Command scenario, CastChanges changes)
    : SpellState(spellAction, scenario, changes);
