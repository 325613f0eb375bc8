using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>What happens to the unit by itself when turns and rounds begin.</summary>
public partial class Unit
{
    private static readonly int[] elementsByTurn = [Stat.Fire, Stat.Air, Stat.Earth, Stat.Water];
    private static readonly int[] elementsByDexterity = [Stat.Fire, Stat.Water, Stat.Air, Stat.Earth];

    public void ResetMana()
    {
        fire = 0;
        earth = 0;
        air = 0;
        water = 0;
    }

    /// <summary>The unit whose lasting spell, such as poison, has killed this one; none when it died of anything else.</summary>
    public Unit? slayer { get; private set; }

    public void RestoreMovePoints() => move = speed;

    public void RegisterBuff(Buff buff)
    {
        buffs.Add(buff);
        team.match.recorder?.BuffLaid(this, buff);
    }

    public void RemoveAllBuffs()
    {
        foreach (Buff buff in buffs)
            buff.operation.Debuff(buff);
        buffs.Clear();
        slayer = null;
    }

    /// <summary>Called at every turn change of the battle.</summary>
    public void OnNewTurn(PlayedEffects playedEffects)
    {
        for (int i = 0; i < buffs.Count; i++)
        {
            Buff buff = buffs[i];
            if (buff.operation.durationTurn < 1)
                continue;
            buff.targetTurn--;
            Tick(buff, playedEffects);
        }
        EndBuffs(static buff => buff.operation.durationTurn >= 1 && buff.targetTurn <= 0);
    }

    /// <summary>Called when the unit's own turn begins.</summary>
    public void OnNewRound(PlayedEffects playedEffects)
    {
        for (int i = 0; i < buffs.Count; i++)
        {
            Buff buff = buffs[i];
            if (buff.operation.durationRound < 1)
                continue;
            buff.targetRound--;
            // A buff that a cell gave in this same round has already hurt the unit once.
            if (buff.target is { } target && buff.roundOfCreation == target.team.round)
                continue;
            Tick(buff, playedEffects);
        }
        EndBuffs(static buff => buff.operation.durationRound >= 1 && buff.targetRound <= 0);
    }

    /// <returns>Whether health has changed.</returns>
    public bool DoRegenerateHp()
    {
        int amount = regeneration + inputHealingBonusFixed;
        if (inputHealingBonusPercent != 0)
            amount = (amount + amount * inputHealingBonusPercent / 100f).ToFixed();
        if (amount <= 0)
            return false;
        int before = hp;
        hp += amount;
        return hp != before;
    }

    /// <summary>
    /// Gives the unit its elements for the turn. Intelligence counts only from a team's second round on, the battle's own bonus from the
    /// first.
    /// </summary>
    /// <returns>Whether any element has changed.</returns>
    public bool DoResourcesGeneration()
    {
        bool changed = false;
        if (intelligence >= 1 && team.round != 0)
            changed = GenerateResources(intelligence);
        if (team.match.turnStartElementsBonus < 1)
            return changed;
        using (team.match.recorder?.Because(StatCause.TurnBonus))
            return GenerateResources(team.match.turnStartElementsBonus) || changed;
    }

    public bool GenerateResources(int count) => AddElements(elementsByTurn, count);

    public bool ModifyStat(int statIndex, int value)
    {
        if (value == 0)
            return false;
        stat[statIndex].value += value;
        return true;
    }

    /// <summary>Gives a dexterous unit some elements at the beginning of the battle, if it has none.</summary>
    public void ApplyDexterity()
    {
        if (dexterity != 0 && fire == 0 && water == 0 && air == 0 && earth == 0)
            AddElements(elementsByDexterity, dexterity);
    }

    public void ApplyEnergyBonus()
    {
        IBattleInjection injection = CurrentBattle.injection;
        fire = injection.GetEnergyForMatch(this, fire);
        air = injection.GetEnergyForMatch(this, air);
        earth = injection.GetEnergyForMatch(this, earth);
        water = injection.GetEnergyForMatch(this, water);
    }

    private void Tick(Buff buff, PlayedEffects playedEffects)
    {
        StepRecorder? recorder = team.match.recorder;
        int before = buff.target?.hp ?? 0;
        using (recorder?.Because(StatCause.Buff))
            buff.operation.Buff(buff);
        if (before > 0 && buff.target is { dead: true } fallen)
            fallen.slayer = buff.caster == fallen ? null : buff.caster; // poison from the ground is laid by the unit itself
        recorder?.BuffTicked(
            this,
            buff,
            isShown: buff.target is { } target && target.hp < before && playedEffects.PlayedTest(buff),
            hasHealed: buff.target?.hp > before
        );
    }

    private void EndBuffs(Predicate<Buff> isOver)
    {
        for (int i = 0; i < buffs.Count; i++)
        {
            Buff buff = buffs[i];
            if (!isOver(buff))
                continue;
            buff.operation.Debuff(buff);
            buffs.RemoveAt(i--);
            team.match.recorder?.BuffEnded(this, buff);
        }
    }

    private bool AddElements(int[] elements, int count)
    {
        Span<int> drawn = stackalloc int[elements.Length];
        for (int i = 0; i < count; i++)
            drawn[team.match.randomGenerator.Get(0, elements.Length)]++;
        bool changed = false;
        for (int i = 0; i < elements.Length; i++)
            changed |= ModifyStat(elements[i], drawn[i]);
        return changed;
    }
}
