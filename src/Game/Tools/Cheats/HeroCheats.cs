/*
 * Describes single steps on a hero as small objects, so that the panel can hand any of them to
 * CheatsModel.ApplyHeroCheat without knowing which value moves. The base class checks the limits
 * and changes level, counter and value; its subclasses merely say which value to read and write.
 * Experience has its own class because it leaves the level alone.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Game.Tools.Cheats;

/// <summary>Moves one of a hero's values by one step. Where it can't go further, nothing happens.</summary>
public interface IAppliedHeroCheat
{
    /// <summary>
    /// Changes the hero in place and returns nothing, even when the step was refused; the caller
    /// reads the hero again to see the result.
    /// </summary>
    void ApplyTo(IHero hero, IHeroesStatistics statistics);
}

/// <summary>Changes a parameter by one point. Since a hero gets one point a level, his level changes with it.</summary>
public abstract class UpgradeHeroParameterCheat(bool increaseParameter) : ObjectUnderProfiler, IAppliedHeroCheat
{
    public bool increaseParameter { get; } = increaseParameter;

    /// <summary>
    /// The check comes before the first change, so level and value move together or not at all. At
    /// level 5 with might 7, a step up gives 6 and 8, a step down 4 and 6.
    /// </summary>
    public void ApplyTo(IHero hero, IHeroesStatistics statistics)
    {
        if (!CanApplyCheatTo(hero))
            return;
        hero.currentLevel += increaseParameter ? 1 : -1;
        // Counts steps up; a step down doesn't take one back.
        if (increaseParameter)
            statistics.heroesUpgradesTotal++;
        Write(hero, Read(hero) + (increaseParameter ? 1 : -1));
    }

    protected abstract int Read(IHero hero);
    protected abstract void Write(IHero hero, int value);

    /// <summary>
    /// Going down needs level 2 or more and a value above 0, so the level stays at 1 or higher and
    /// the value never turns negative. At level 1 with luck 3, a step down is refused.
    /// </summary>
    private bool CanApplyCheatTo(IHero hero) =>
        increaseParameter ? hero.currentLevel < hero.levelMax : hero.currentLevel >= 2 && Read(hero) > 0;
}

public sealed class UpgradeHeroLuckCheat(bool increaseParameter) : UpgradeHeroParameterCheat(increaseParameter)
{
    /// <summary>
    /// Reads the value without what the hero wears. With it, the bonus would be written into his
    /// own value at each step.
    /// </summary>
    protected override int Read(IHero hero) => hero.GetLuck(false);

    protected override void Write(IHero hero, int value) => hero.SetLuck(value);
}

public sealed class UpgradeHeroMightCheat(bool increaseParameter) : UpgradeHeroParameterCheat(increaseParameter)
{
    protected override int Read(IHero hero) => hero.GetMight(false);

    protected override void Write(IHero hero, int value) => hero.SetMight(value);
}

public sealed class UpgradeHeroIntelligenceCheat(bool increaseParameter) : UpgradeHeroParameterCheat(increaseParameter)
{
    protected override int Read(IHero hero) => hero.GetIntelligence(false);

    protected override void Write(IHero hero, int value) => hero.SetIntelligence(value);
}

public sealed class UpgradeHeroRegenerationCheat(bool increaseParameter) : UpgradeHeroParameterCheat(increaseParameter)
{
    protected override int Read(IHero hero) => hero.GetRegeneration(false);

    protected override void Write(IHero hero, int value) => hero.SetRegeneration(value);
}

public sealed class UpgradeHeroVitalityCheat(bool increaseParameter) : UpgradeHeroParameterCheat(increaseParameter)
{
    protected override int Read(IHero hero) => hero.GetVitality(false);

    protected override void Write(IHero hero, int value) => hero.SetVitality(value);
}

public sealed class UpgradeHeroDexterityCheat(bool increaseParameter) : UpgradeHeroParameterCheat(increaseParameter)
{
    protected override int Read(IHero hero) => hero.GetDexterity(false);

    protected override void Write(IHero hero, int value) => hero.SetDexterity(value);
}

/// <summary>Changes a hero's experience without changing his level.</summary>
public sealed class UpgradeHeroExperienceCheat(bool increaseParameter) : ObjectUnderProfiler, IAppliedHeroCheat
{
    /// <summary>
    /// Stops at 0: from 0, a step down leaves 0. There is no upper limit here, and the statistics
    /// aren't touched.
    /// </summary>
    public void ApplyTo(IHero hero, IHeroesStatistics statistics) =>
        hero.experience = Math.Max(0, hero.experience + (increaseParameter ? 1 : -1));
}
