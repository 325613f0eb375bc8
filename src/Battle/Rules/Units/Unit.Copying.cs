/*
 * Copies a unit into another match, and saves and restores its state. Team.CloneInto calls Clone
 * when it has no unit object to reuse, and CloneCopy to overwrite one from an earlier copy, so
 * CloneCopy must set or clear whatever the last use left behind. Stats, used spells and buffs are
 * copied into the result's own objects, while spells, hero and aiNode are shared with the source.
 * A new field that changes during battle has to be added to CloneCopy, and to IngameSave and
 * IngameLoad if it must outlast a save.
 */
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>The part of a unit that makes copies for looking ahead, releases the unit, and restores it from a save.</summary>
public partial class Unit
{
    // Buffs of earlier copies, so that looking ahead makes no garbage.
    private readonly List<Buff> spareBuffs = [];

    /// <summary>An empty unit, to be filled by <see cref="CloneCopy"/>.</summary>
    protected Unit(Unit source, Match ownerMatch, Team ownerTeam)
    {
        (name, team, hero) = (source.name, ownerTeam, source.hero);
        // CloneCopy fills the stats in place, so each slot needs an object beforehand. They come
        // from the pool of the match that will own the copy.
        for (int kind = 0; kind < Stat.Max; kind++)
            stat[kind] = ownerMatch.poolHolder.stat.GetFromPool<Stat>()!;
        upgrade = source.upgrade.Clone(this);
    }

    public Unit Clone(Match ownerMatch, Team ownerTeam)
    {
        // Only the shell depends on the unit's type; the contents come from the same CloneCopy
        // that refills older copies.
        Unit copy = MakeShell(ownerMatch, ownerTeam);
        CloneCopy(ownerMatch, ownerTeam, copy);
        return copy;
    }

    /// <summary>
    /// Makes another unit a copy of this one; it may have been a copy before. Whatever never changes in a battle is shared.
    /// </summary>
    public void CloneCopy(Match ownerMatch, Team ownerTeam, Unit result)
    {
        result.team = ownerTeam;
        result.paramsInitialized = paramsInitialized;
        result.inputDamageBonus = inputDamageBonus;
        result.closeAttackDamageBonus = closeAttackDamageBonus;
        result.distantAttackDamageBonus = distantAttackDamageBonus;
        result.healingSpellPowerBonus = healingSpellPowerBonus;
        result.inputHealingBonusFixed = inputHealingBonusFixed;
        result.inputHealingBonusPercent = inputHealingBonusPercent;
        (result.titanOffsetCells, result.spells, result.hero, result.aiNode) = (titanOffsetCells, spells, hero, aiNode);
        result.luckRefilled = luckRefilled;
        result.isBot = isBot;
        result.index = index;
        result.id = id;
        result.slotId = slotId;
        result.name = name;
        result.skinSetId = skinSetId;
        result.pos = pos;
        result.dir = dir;
        result.lockDirection = lockDirection;
        (result.level, result.kindred, result.race, result.kindredBaseModifier) = (level, kindred, race, kindredBaseModifier);
        (result.lastKindredModifier, result.lastEvadeModifier) = (lastKindredModifier, lastEvadeModifier);
        (result.lastCritModifier, result.lastRefillModifier) = (lastCritModifier, lastRefillModifier);
        (result.matchMod, result.unitPassiveStatsIncreases) = (matchMod, unitPassiveStatsIncreases);

        // The copy must stand on its own match's ground, so the cell is looked up again by
        // position; that ground has to exist by now. A unit without a cell stays without one, even
        // though its pos is copied.
        result.cell = cell is null ? null : ownerMatch.ground.GetCell(pos);
        result.cell?.SetUnit(result);
        // CloneFrom writes the values directly, so neither the recorder nor listeners hear of it,
        // and it drops listeners left from an earlier use.
        for (int kind = 0; kind < Stat.Max; kind++)
            result.stat[kind].CloneFrom(stat[kind], result);
        // The list is copied, not shared, so that a spell used while looking ahead doesn't count
        // as used in the source.
        result.usedSpells.Clear();
        result.usedSpells.AddRange(usedSpells);
        CopyBuffs(result);
        upgrade.Clone(result, result.upgrade);
    }

    public void Release()
    {
        foreach (Stat own in stat)
            own.Release();
        team = null!;
        cell = null;
    }

    public UnitSave IngameSave()
    {
        // The grave flag is true only while the unit still has a cell that a grave blocks.
        // Team.IngameSave also sets it for dead units that are still in the team's list.
        UnitSave save = new()
        {
            paramsInitialized = paramsInitialized,
            inputDamageBonus = inputDamageBonus,
            closeAttackDamageBonus = closeAttackDamageBonus,
            distantAttackDamageBonus = distantAttackDamageBonus,
            healingSpellPowerBonus = healingSpellPowerBonus,
            inputHealingBonusFixed = inputHealingBonusFixed,
            inputHealingBonusPercent = inputHealingBonusPercent,
            upgrade = upgrade.IngameSave(),
            luckRefilled = luckRefilled,
            index = index,
            id = id,
            slotId = slotId,
            pos = pos,
            dir = dir,
            lockDirection = lockDirection,
            level = level,
            kindredBaseModifier = kindredBaseModifier,
            lastKindredModifier = lastKindredModifier,
            lastEvadeModifier = lastEvadeModifier,
            lastCritModifier = lastCritModifier,
            lastRefillModifier = lastRefillModifier,
            grave = cell is { graveBlocker: true },
        };
        foreach (Stat own in stat)
            save.stat.Add(own.IngameSave());
        foreach (Buff buff in buffs)
            save.buffs.Add(buff.IngameSave());
        save.usedSpells.AddRange(usedSpells);
        return save;
    }

    /// <summary>Restores everything but place, buffs and grave, which need the whole match to be restored first.</summary>
    public void IngameLoad(UnitSave save)
    {
        // Each saved stat finds its slot by its type, so the order in the save doesn't matter.
        // Types outside 0 to 13 are skipped, and a stat that the save lacks keeps its present
        // value. Values are stored as saved, without clamping, so health doesn't depend on its
        // maximum being loaded first.
        foreach (StatSave saved in save.stat)
            if (saved.type is >= 0 and < Stat.Max)
                stat[saved.type].IngameLoad(saved);
        paramsInitialized = save.paramsInitialized;
        inputDamageBonus = save.inputDamageBonus;
        closeAttackDamageBonus = save.closeAttackDamageBonus;
        distantAttackDamageBonus = save.distantAttackDamageBonus;
        healingSpellPowerBonus = save.healingSpellPowerBonus;
        inputHealingBonusFixed = save.inputHealingBonusFixed;
        inputHealingBonusPercent = save.inputHealingBonusPercent;
        // A save without an upgrade leaves the present one as it is.
        if (save.upgrade is not null)
            upgrade.IngameLoad(save.upgrade);
        // Cleared first, so that loading replaces the used spells instead of adding to them.
        usedSpells.Clear();
        usedSpells.AddRange(save.usedSpells);
        level = save.level;
        luckRefilled = save.luckRefilled;
        kindredBaseModifier = save.kindredBaseModifier;
        lastKindredModifier = save.lastKindredModifier;
        lastEvadeModifier = save.lastEvadeModifier;
        lastCritModifier = save.lastCritModifier;
        lastRefillModifier = save.lastRefillModifier;
    }

    protected virtual Unit MakeShell(Match ownerMatch, Team ownerTeam) => new(this, ownerMatch, ownerTeam);

    /// <summary>Copies the buffs. They still refer to casters and targets of the source, until the copied match corrects them.</summary>
    private void CopyBuffs(Unit result)
    {
        // The result's old buffs become spares before the new ones are filled in. If it held 3 and
        // the source has 2, two are reused and one stays spare; if the source has 5, three are
        // reused and two are cloned.
        result.spareBuffs.AddRange(result.buffs);
        result.buffs.Clear();
        foreach (Buff buff in buffs)
        {
            Buff copy;
            if (result.spareBuffs.Count == 0)
                copy = buff.Clone();
            else
            {
                // Taken from the end, so that removing it shifts no other element. Which spare is
                // used doesn't matter, as CloneFrom then fills it from the source's buff.
                copy = result.spareBuffs[^1];
                result.spareBuffs.RemoveAt(result.spareBuffs.Count - 1);
                copy.CloneFrom(buff);
            }
            // Added in the source's order, whichever way the copy was made.
            result.buffs.Add(copy);
        }
    }
}
