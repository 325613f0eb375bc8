using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>Resolves a spell of a team's book. Luck and kindreds have no say in it, and the book pays, whichever unit casts.</summary>
public sealed class BattleProcessorSpellBook : SpellProcessor
{
    public SpellAction ApplySpellBookSpell(Unit caster, Spell spell, GroundCell? cell, Unit spellBook)
    {
        SpellAction action = Begin(caster, spell, cell);
        Pay(spellBook, spell);
        spellBook.AddUsedSpell(spell);
        SceneUnitHealthSnapshot snapshot = new(caster.team.match);
        SpellInternalCoroutine(action, new(caster, cell, spell), snapshot);
        GenerateMultidamageEvent(caster, snapshot);
        return action;
    }
}
