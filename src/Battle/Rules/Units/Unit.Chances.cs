namespace Viruzurive.Battle.Rules.Units;

/// <summary>The unit's chances, which grow with every failure, so that nobody is unlucky for long.</summary>
public partial class Unit
{
    public int lastKindredModifier;
    public int lastEvadeModifier;
    public int lastCritModifier;
    public int lastRefillModifier;

    /// <summary>The chance in percent that the unit evades the next spell: its luck, and what that has grown by with every hit.</summary>
    public int evadeChance => Math.Clamp(luck + lastEvadeModifier, 0, 100);

    public bool DoKindredCheck() => hero.forceKindreds || DoRandomCheckWithIncrease(ref lastKindredModifier, kindredBaseModifier);

    public bool DoEvadeCheck() => DoRandomCheckWithIncrease(ref lastEvadeModifier, luck);

    public bool DoCritCheck() => DoRandomCheckWithIncrease(ref lastCritModifier, luck);

    public bool DoRefillCheck() => DoRandomCheckWithIncrease(ref lastRefillModifier, luck);

    public bool DoRandomCheckWithIncrease(ref int lastModifier, int baseModifier)
    {
        int chance = baseModifier + lastModifier;
        bool success = DoRandomCheck(chance);
        lastModifier = success ? 0 : chance;
        return success;
    }

    /// <param name="w">The chance in percent.</param>
    public bool DoRandomCheck(int w) => team.match.randomGenerator.Get(0, 100) < w;
}
