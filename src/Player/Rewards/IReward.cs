using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Events;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Rewards;

/// <summary>Anything that the game hands out. Granting it takes out what the player has got: what had no room stays in it.</summary>
public interface IReward
{
    IIncome? income { get; }
    ILootboxesPresent? lootboxes { get; }
    IInventoriesPresent? inventories { get; }
    IHeroesPresent? heroes { get; }

    /// <summary>The objects of game events. They are only shown here: the events themselves give them to the player.</summary>
    IGameEventObjectsPresent? gameEventsObjects { get; }

    /// <param name="effectsConfig">
    /// Needed when there is an income; <see cref="RewardApplyWithoutEffectsParametersConfig"/> lets nothing fly.
    /// </param>
    /// <param name="appliedCallback">Called within the call, with whether nothing is left.</param>
    /// <param name="endVisualizingCallback">Called with the same value when all animations and messages have ended.</param>
    void Apply(
        IApplyRewardEffectParametersProvider? effectsConfig,
        bool ignoreLimits,
        Action<bool>? appliedCallback,
        Action<bool>? endVisualizingCallback
    );

    /// <summary>Multiplies the amounts. Heroes aren't affected.</summary>
    void Multiply(int multiplier);
}

/// <summary>Tells from where each currency flies to its counter.</summary>
public interface IApplyRewardEffectParametersProvider
{
    /// <returns>None when nothing flies.</returns>
    IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId);
}

public interface IRewardItemEffectsParametersConfig
{
    Vector3 animationOrigin { get; }
    Sprite? animationSprite { get; }
    float animationScale { get; }
}

public sealed record RewardItemEffectsParametersConfig(Vector3 animationOrigin, Sprite? animationSprite, float animationScale)
    : IRewardItemEffectsParametersConfig;

public sealed class RewardApplyWithoutEffectsParametersConfig : IApplyRewardEffectParametersProvider
{
    public IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId) => null;
}
