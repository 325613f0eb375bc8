/*
 * Holds, for each currency, the picture, the starting point and the icon size of its flight to the
 * counter. A screen fills ResourceCollectionEffectConfig through AddParameters and hands it to a
 * collector, which asks ShowEffectFor first and reads the rest only for currencies that passed.
 * The second class turns the effect off for all currencies.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Storehouse;

/// <summary>Which currencies fly to their counters, and from where.</summary>
public interface IResourceCollectionEffectConfig
{
    bool ShowEffectFor(string currencyId);
    Sprite? GetResourceSprite(string currencyId);
    Vector3 GetResourceWorldPosition(string currencyId);
    float GetCurrencyParticlesScale(string currencyId);
}

public sealed class ResourceCollectionEffectConfig : ObjectUnderProfiler, IResourceCollectionEffectConfig
{
    /// <summary>
    /// Answers for currencies that were not added. The scale is given as 1 because a default struct
    /// would have 0.
    /// </summary>
    private static readonly EffectConfig missing = new(null, default, 1);

    private readonly Dictionary<string, EffectConfig> configs = new(StringComparer.Ordinal);

    /// <summary>
    /// Each currency can be added once; a second call with the same id throws.
    /// </summary>
    public void AddParameters(string currencyId, Sprite? currencySprite, Vector3 effectOrigin, float particlesScale) =>
        configs.Add(currencyId, new(currencySprite, effectOrigin, particlesScale));

    public bool ShowEffectFor(string currencyId) => configs.ContainsKey(currencyId);

    public Sprite? GetResourceSprite(string currencyId) => Find(currencyId).sprite;

    public Vector3 GetResourceWorldPosition(string currencyId) => Find(currencyId).effectOrigin;

    public float GetCurrencyParticlesScale(string currencyId) => Find(currencyId).particlesScale;

    private EffectConfig Find(string currencyId) => configs.GetValueOrDefault(currencyId, missing);

    private readonly record struct EffectConfig(Sprite? sprite, Vector3 effectOrigin, float particlesScale);
}

/// <summary>
/// For callers that must pass a config but want nothing to fly: the collector then finds no
/// currency to show and goes straight on to its end callback.
/// </summary>
public sealed class DoNotShowResourceCollectionEffectConfig : ObjectUnderProfiler, IResourceCollectionEffectConfig
{
    public bool ShowEffectFor(string currencyId) => false;

    public Sprite? GetResourceSprite(string currencyId) => null;

    public Vector3 GetResourceWorldPosition(string currencyId) => default;

    public float GetCurrencyParticlesScale(string currencyId) => 1;
}
