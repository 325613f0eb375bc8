using Viruzurive.Player.Duels;

namespace Viruzurive.PlayerView.Equipment.Skins;

public delegate void HeroSkinsUnlockConditionCheckResultDelegate(bool success);

public interface IHeroSkinsUnlockCondition
{
    void Check(HeroSkinsUnlockConditionCheckResultDelegate checkedCallback);
}

/// <summary>Is met by players who have learnt to duel, and tells all others so. The game itself gives skins without it.</summary>
public sealed class StartPvpModeHeroSkinsUnlockCondition(IPvpModeStorage pvpModeStorage, IMessageDialog messageDialog)
    : ObjectUnderProfiler,
        IHeroSkinsUnlockCondition
{
    public void Check(HeroSkinsUnlockConditionCheckResultDelegate checkedCallback)
    {
        if (pvpModeStorage.startTutorialCompleted)
            checkedCallback(true);
        else
            messageDialog.ShowMessageId("skins/ID_SKINS_UNLOCK_CONDITION", () => checkedCallback(false));
    }
}
