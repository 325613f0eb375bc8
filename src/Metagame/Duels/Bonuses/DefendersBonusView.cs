using System.Globalization;
using Viruzurive.Player.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Bonuses;

public interface IDefendersBonusView
{
    event Action<string>? OnBonusClicked;
    event Action? OnViewClosed;

    void FillWith(IEnumerable<IDefendersBonusInfo> bonusesInfo);
    void UpdateBonusInfo(IDefendersBonusInfo info);
    void Open();
}

/// <summary>The window of all bonuses that a gate can have. It shows which of them the player's own uses.</summary>
public sealed class DefendersBonusView : Widget, IDefendersBonusView
{
    /// <summary>The tag by which lessons find a bonus that is free.</summary>
    public const string FreeBonus = "PvpFreeBuff";

    private readonly List<DefendersBonusItem> items = [];

    public event Action<string>? OnBonusClicked;
    public event Action? OnViewClosed;

    public required Transform bonusesItemsContainer { get; init; }
    public required Func<Transform, DefendersBonusItem> defendersBonusItemPrefab { get; init; }

    /// <summary>The button that confirms the choice and closes the window. It appears as soon as one bonus is in use.</summary>
    public required SceneObject selectButton { get; init; }

    public void FillWith(IEnumerable<IDefendersBonusInfo> bonusesInfo)
    {
        foreach (IDefendersBonusInfo info in bonusesInfo)
        {
            DefendersBonusItem item = defendersBonusItemPrefab(bonusesItemsContainer);
            item.FillWith(info);
            item.OnClicked += _ => OnBonusClicked?.Invoke(item.sceneObject.name);
            if (info.upgradeInfo is { upgradeIsFree: true })
                item.sceneObject.tag = FreeBonus;
            if (info.shortInfo is { bonusActive: true })
                selectButton.active = true;
            items.Add(item);
        }
        if (items.Count > 0 && items.TrueForAll(static item => item.sceneObject.tag != FreeBonus))
            items[0].sceneObject.tag = FreeBonus;
    }

    public void UpdateBonusInfo(IDefendersBonusInfo info)
    {
        if (info.shortInfo is not { } bonus || items.Find(item => item.sceneObject.name == bonus.bonusId) is not { } changed)
            return;
        changed.FillWith(info);
        if (bonus.bonusActive)
            selectButton.active = true;
    }

    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        OnViewClosed?.Invoke();
    }
}

/// <summary>One of the bonuses. Its object is named after the bonus' id.</summary>
public sealed class DefendersBonusItem : DefendersBonusElement
{
    public required DefendersBonusSign sign { get; init; }
    public required Label nameLabel { get; init; }
    public required LocalizedText nameWithLevelLabel { get; init; }
    public required SceneObject selection { get; init; }
    public required SceneObject locked { get; init; }

    /// <summary>The size of the card while its bonus is in use, as a factor.</summary>
    public float selectedScale { get; init; } = 1.2f;

    protected override string tooltipText => current?.shortInfo?.description ?? "";

    protected override void Show()
    {
        if (current is not { shortInfo: { } info, upgradeInfo: { } upgrade })
            return;
        sceneObject.name = info.bonusId;
        nameLabel.text = info.name;
        nameLabel.sceneObject.active = upgrade.currentLevel < 1;
        nameWithLevelLabel.sceneObject.active = upgrade.currentLevel >= 1;
        nameWithLevelLabel.ShowNameWithLevel(info, upgrade);
        locked.active = !info.canActivateBonus;
        selection.active = info.bonusActive;
        selection.transform.parent!.localScale = new(info.bonusActive ? selectedScale : 1);
        sign.Show(info);
        sign.mainIcon.effectAmount = info.canActivateBonus ? 0 : 1;
    }
}

internal static class DefendersBonusTexts
{
    public static void ShowNameWithLevel(this LocalizedText label, IDefendersBonusShortInfo info, IDefendersBonusUpgradeInfo upgrade)
    {
        label.SetParameter("NAME", info.name);
        label.SetParameter("LEVEL", upgrade.currentLevel.ToString(CultureInfo.InvariantCulture));
    }
}
