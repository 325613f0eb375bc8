/*
 * Boils a battle down to one 64-bit number by folding integers, one after the other, into a
 * running hash. Of starts the hash and adds the context, then the match, which leads on to its
 * cells, teams, units and buffs; strings, flags and positions end up in Add(int). The result
 * depends on the order of the calls as well as on the values. Adding, removing or moving an Add
 * therefore changes the hashes, and those kept in a WrittenBattle no longer match.
 */
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Texts;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Choices;

/// <summary>
/// A hash of all that the rules know of a battle. If two devices, a replay or a resumed battle differ anywhere, their hashes differ. The
/// random generator is left out: every written choice brings its state along.
/// </summary>
public struct StateHash
{
    /// <summary>
    /// The 64-bit offset basis and prime of the FNV-1a hash. Here a step takes in a whole int
    /// instead of a single byte.
    /// </summary>
    private const ulong Offset = 14695981039346656037;
    private const ulong Prime = 1099511628211;

    private ulong hash;

    public static ulong Of(Context context)
    {
        // A start at 0, the struct's default, would swallow leading zeros, since (0 ^ 0) * Prime
        // stays 0.
        StateHash state = new() { hash = Offset };
        state.Add(context);
        state.Add(context.match);
        return state.hash;
    }

    private void Add(Context context)
    {
        Add(context.turn);
        Add(context.activeUnit?.slotId);
        // The -1 keeps "no team" apart from a team whose id is 0.
        Add(context.activeTeam?.id ?? -1);
        Add(context.winner?.id ?? -1);
        Add(context.teamToRevive?.id ?? -1);
        Add(context.startSequenceIndex);
    }

    private void Add(Match match)
    {
        Add(match.startTeamId);
        Add(match.roundStartHpBonus);
        Add(match.roundOfLoss);
        Add(match.turnStartElementsBonus);
        Add(match.lastShownRound);
        Add(match.ids.nextTeam);
        Add(match.ids.nextUnit);
        Add(match.ids.nextToken);
        // A cell adds only the ids of what it holds; the units' own values come in through the
        // teams below.
        foreach (GroundCell cell in match.ground.cells)
        {
            Add(cell.token?.id ?? -1);
            Add(cell.token?.tokenId);
            Add(cell.unit?.id ?? -1);
            Add(cell.unitRef?.id ?? -1);
            Add(cell.graveBlocker);
        }
        Add(match.team1);
        Add(match.team2);
    }

    private void Add(Team team)
    {
        Add(team.id);
        Add(team.round);
        Add(team.currentIndex);
        Add(team.maxIndex);
        foreach (Unit unit in team.units)
            Add(unit);
        // Dead units count only by slot and order, not by their stats or buffs.
        foreach (Unit dead in team.deadUnits)
            Add(dead.slotId);
        // The book is a unit as well and goes through the same Add as the fighters; a team without
        // one adds nothing.
        if (team.spellBook is { } book)
            Add(book);
    }

    private void Add(Unit unit)
    {
        Add(unit.id);
        Add(unit.slotId);
        Add(unit.index);
        Add(unit.pos);
        Add(unit.dir);
        Add(unit.luckRefilled);
        foreach (Stat stat in unit.stat)
        {
            Add(stat.value);
            Add(stat.freeze);
        }
        Add(unit.inputDamageBonus);
        Add(unit.closeAttackDamageBonus);
        Add(unit.distantAttackDamageBonus);
        Add(unit.healingSpellPowerBonus);
        Add(unit.inputHealingBonusFixed);
        Add(unit.inputHealingBonusPercent);
        Add(unit.kindredBaseModifier);
        Add(unit.lastKindredModifier);
        Add(unit.lastEvadeModifier);
        Add(unit.lastCritModifier);
        Add(unit.lastRefillModifier);
        Add(unit.upgrade.initial);
        foreach (string spell in unit.usedSpells)
            Add(spell);
        foreach (Buff buff in unit.buffs)
            Add(buff);
    }

    private void Add(in UnitRpgParam param)
    {
        Add(param.vitality);
        Add(param.might);
        Add(param.regeneration);
        Add(param.intelligence);
        Add(param.luck);
        Add(param.dexterity);
        Add(param.speed);
        Add(param.inputDamageBonus);
    }

    /// <summary>Adds a buff without its effect, which only tells what the last tick looked like.</summary>
    private void Add(Buff buff)
    {
        Add(buff.caster?.slotId);
        Add(buff.target?.slotId);
        Add(buff.spell.id);
        Add(buff.operationIndex);
        Add(buff.value);
        Add(buff.targetRound);
        Add(buff.targetTurn);
        Add(buff.roundOfCreation);
    }

    private void Add(IntVector2 pos)
    {
        Add(pos.x);
        Add(pos.y);
    }

    /// <summary>
    /// string.GetHashCode wouldn't do here, since .NET seeds it anew in each process and two
    /// devices would disagree.
    /// </summary>
    private void Add(string? text) => Add(text is null ? 0 : StableHash.Of(text));

    private void Add(bool value) => Add(value ? 1 : 0);

    /// <summary>
    /// The cast to uint keeps a negative value within the low 32 bits: -1 goes in as 4294967295. A
    /// 0 counts too, because the multiplication still changes the hash, and the overflow is wanted.
    /// </summary>
    private void Add(int value) => hash = unchecked((hash ^ (uint)value) * Prime);
}
