/*
 * Models a team's spell book as a unit, so that it has stats, used spells and copies like any
 * other. The public constructor collects the learned spells once, through the current battle's
 * injection; isEnabled starts false and is set from outside. Copies for looking ahead come from
 * MakeShell and share the spell list.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>A team's book of elemental spells. It gathers what its units gather, stands nowhere, and casts once a round.</summary>
public sealed class SpellBookUnit : Unit
{
    public List<Spell> spellBookSpells = [];

    /// <summary>Whether the book may be used in this battle.</summary>
    public bool isEnabled;

    public SpellBookUnit(string name, Team team, StatFactory statFactory)
        : base(name, team, statFactory)
    {
        IBattleInjection injection = CurrentBattle.injection;
        foreach (Spell spell in GameService.SpellManager.spells)
        {
            if (!spell.isSpellBookSpell)
                continue;
            int learned = injection.GetSpellBookSpellLevel(spell.id);
            if (learned < 1)
                continue;
            // The upgrade value goes to a clone, so that it isn't set on the spell which the
            // manager lists.
            Spell own = spell.Clone();
            if (injection.GetSpellUpgradeValue(spell.id, learned) is { } value)
                own.SetUpgradeValue(value);
            spellBookSpells.Add(own);
        }
    }

    private SpellBookUnit(SpellBookUnit source, Match ownerMatch, Team ownerTeam)
        : base(source, ownerMatch, ownerTeam)
    {
        (spellBookSpells, isEnabled) = (source.spellBookSpells, source.isEnabled);
    }

    public bool CanCastAnySpell() => isEnabled && spellBookSpells.Exists(spell => !IsSpellUsed(spell) && CanUseSpell(spell));

    /// <summary>
    /// Leaves out the CanUseSpell test, so it can be true while CanCastAnySpell is false, but never
    /// the other way round.
    /// </summary>
    public bool CanCastAnySpellWoResources() => isEnabled && spellBookSpells.Exists(spell => !IsSpellUsed(spell));

    public void AllSpellsUsed()
    {
        foreach (Spell spell in spellBookSpells)
            AddUsedSpell(spell);
    }

    protected override void SendSpellAppliedStatistics(Spell spell, int fire, int air, int earth, int water) =>
        CurrentBattle.injection.SpellBookSpellApplied(spell, fire, air, earth, water);

    /// <summary>
    /// Without this override Unit.Clone would make a plain Unit, and the cast in Team's
    /// CloneSpellBook would fail.
    /// </summary>
    protected override Unit MakeShell(Match ownerMatch, Team ownerTeam) => new SpellBookUnit(this, ownerMatch, ownerTeam);
}
