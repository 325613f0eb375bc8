using Viruzurive.Core.Pictures;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Rewards;

/// <summary>
/// Takes the place of a reward's window where the player has already clicked "Take" on a card: he gets the reward at once, and it flies from
/// there.
/// </summary>
/// <param name="find">Finds the card from which a currency flies; none if nothing flies.</param>
public sealed class CardReward(Func<string, RewardCard?> find) : ObjectUnderProfiler, IRewardsView, IApplyRewardEffectParametersProvider
{
    private const float EffectScale = .4f;

    public event Action? OnTakeRewards;

    public void Open() => OnTakeRewards?.Invoke();

    public void Close() { }

    public void FillWith(IRewardInfo? info) { }

    public void FillWithTitleId(string? titleid) { }

    public void FillWithNote(string note) { }

    public IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId) =>
        find(itemId) is { } card
            ? new RewardItemEffectsParametersConfig(new(card.icon.rectangle.worldMiddle, 0), card.icon.sprite, EffectScale)
            : null;
}
