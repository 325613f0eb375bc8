using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

/// <summary>Shows a week of gifts. Each window is shown once.</summary>
public interface IDailyBonusView : IDailyBonusApplyRewardEffectParametersProvider
{
    event Action OnClosedButtonClicked;
    event Action<IWidget> OnClosed;

    void Open();
    void Close();
    void SetDailyBonusInfo(IReadOnlyList<IDailyBonusInfo> week);
    void DestroyView();
}

public interface IDailyBonusViewLoader
{
    void LoadView(Action<IDailyBonusView?> loadedCallback);
}

public interface IDailyBonusApplyRewardEffectParametersProvider
{
    /// <summary>The place from which the day's gift flies to its counter.</summary>
    IApplyRewardEffectParametersProvider? GetApplyRewardEffectProvider(int weekDayIndex);
}
