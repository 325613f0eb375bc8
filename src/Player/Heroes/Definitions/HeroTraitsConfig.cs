/*
 * Serves the level-up weights of one kind of hero trait, read straight from the record at the
 * given place in the list. Derived classes supply the records and the icon names, while callers
 * can work through the interface without knowing the record type.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Definitions;

/// <summary>What the configurations of races, classes and kindreds have in common. An entry is found by its place in the list.</summary>
public interface IHeroTraitsConfig
{
    string GetIconNameAt(int index);
    int GetLuckWeight(int index);
    int GetMightWeight(int index);
    int GetVitalityWeight(int index);
    int GetRegenerationWeight(int index);
    int GetIntelligenceWeight(int index);
    int GetDexterityWeight(int index);
}

public abstract class HeroTraitsConfig<T>(IReadOnlyList<T> records) : BaseConfig(remoteConfigLoader: null), IHeroTraitsConfig
    where T : HeroLevelUpWeigher
{
    /// <summary>
    /// The initializer reads the constructor parameter, but the methods read this property. It is a
    /// copy, so places stay fixed even if the caller's list changes.
    /// </summary>
    protected IReadOnlyList<T> records { get; } = [.. records];

    public abstract string GetIconNameAt(int index);

    public int GetLuckWeight(int index) => records[index].luckWeight;

    public int GetMightWeight(int index) => records[index].mightWeight;

    public int GetVitalityWeight(int index) => records[index].vitalityWeight;

    public int GetRegenerationWeight(int index) => records[index].regenerationWeight;

    public int GetIntelligenceWeight(int index) => records[index].intelligenceWeight;

    public int GetDexterityWeight(int index) => records[index].dexterityWeight;
}
