using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>What a province has gathered of one currency.</summary>
public abstract class ProvinceCurrencyViewBase : ComponentUnderProfiler
{
    /// <summary>The place from which collected coins fly to their counter.</summary>
    public required Transform currencyIconOrigin { get; init; }
    public abstract string currencyId { get; set; }
    public abstract void SetAmount(int amount);
    public abstract void ActivateCurrencyIcon(bool activate);
    public abstract int limit { get; set; }
    public abstract bool ContainsPoint(float x, float y);
    public abstract IResourceCollectionEffectConfig GetResourceCollectionEffectConfig();
}
