using Viruzurive.BattleScene;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <param name="showInventoryInfo">Equipment counts and can be changed.</param>
/// <param name="singleMode">The windows under the card are hidden.</param>
public readonly record struct FullHeroInfoDisplayParameters(
    IHero hero, IHeroesHealthProvider healthProvider, bool showInventoryInfo, bool heroIsMercenary, bool allowSkinsChange, bool singleMode, bool rerollAvailable, bool levelUpAvailable);

public readonly record struct HeroFullInfoViewContent(IHeroFullInfo heroInfo, bool showShortInfoButton, bool skinsAvailable, bool rerollAvailable, bool levelUpAvailable);

public interface IHeroFullInfoController
{
    /// <param name="shortInfoController">The short card that the player can change to, if any.</param>
    void Activate(FullHeroInfoDisplayParameters parameters, IHeroShortInfoController? shortInfoController);
}

public sealed class HeroFullInfoController(
    IHeroFullInfoModel model, IHeroFullInfoViewLoader viewLoader, IHeroInventoryAttachingHandler? inventoryAttachingHandler, IInventoryRepository? inventoryRepository)
    : ObjectUnderProfiler, IHeroFullInfoController, IReleasable
{
    private FullHeroInfoDisplayParameters? active;
    private IHeroShortInfoController? shortInfoController;
    private IHeroFullInfoView? view;

    public void Activate(FullHeroInfoDisplayParameters parameters, IHeroShortInfoController? shortInfoController)
    {
        if (view is not null)
        {
            Show(parameters, shortInfoController);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null) Connect(view = loaded);
            Show(parameters, shortInfoController);
        });
    }

    public void Release()
    {
        if (view is not null) Disconnect();
    }

    private void Show(FullHeroInfoDisplayParameters parameters, IHeroShortInfoController? shortInfoController)
    {
        if (active is null) ListenToEquipment();
        (active, this.shortInfoController) = (parameters, shortInfoController);
        Refresh();
        view!.Open(parameters.singleMode);
    }

    private void Refresh()
    {
        if (active is not { } shown) return;
        IHeroFullInfo info = model.GetFullHeroInfo(shown.hero, shown.healthProvider, shown.showInventoryInfo, shown.heroIsMercenary);
        view!.FillWith(new(info, shortInfoController is not null, shown.allowSkinsChange && model.hasSkins, shown.rerollAvailable, shown.levelUpAvailable));
    }

    private void HeroChanged(IHero hero)
    {
        if (active is not null) active = active.Value with { hero = hero };
        Refresh();
    }

    // Closing forgets all, so it is taken before.
    private void ShowShortInfo()
    {
        if (active is not { } shown || shortInfoController is not { } controller) return;
        view!.Close();
        controller.Activate(new(shown.hero, shown.healthProvider, shown.showInventoryInfo, shown.heroIsMercenary, shown.allowSkinsChange, Alignment.Center, shown.singleMode,
            shown.rerollAvailable, shown.levelUpAvailable), this);
    }

    private void RerollSkills()
    {
        if (active is { } shown) model.RerollHeroSkills(shown.hero, Refresh);
    }

    private void LevelUpHero()
    {
        if (active is { } shown) model.LevelUpHero(shown.hero, Refresh);
    }

    private void InventoryAttached(IHero hero, IInventory inventory) => Animate(bonus => bonus(inventory.bonuses));
    private void InventoryDetached(IHero hero, IInventory inventory) => Animate(bonus => -bonus(inventory.bonuses));
    private void InventoryUpgraded(IInventory inventory, IUpgradedInventoryInfo info) =>
        Animate(bonus => bonus(inventory.GetBonuses(inventory.currentLevel)) - bonus(inventory.GetBonuses(inventory.currentLevel - 1)));

    private void Animate(Func<Func<IInventoryBonuses, int>, int> changeOf)
    {
        view!.AnimateLuck(Mark(bonuses => bonuses.luckBonus));
        view.AnimatePower(Mark(bonuses => bonuses.mightBonus));
        view.AnimateLife(Mark(bonuses => bonuses.vitalityBonus));
        view.AnimateIntelligence(Mark(bonuses => bonuses.intelligenceBonus));
        view.AnimateRegeneration(Mark(bonuses => bonuses.regenerationBonus));
        view.AnimateAgility(Mark(bonuses => bonuses.dexterityBonus));
        view.AnimateArmor(Mark(bonuses => bonuses.inputDamageBonus));
        Refresh();

        StatAnimation Mark(Func<IInventoryBonuses, int> bonus) => changeOf(bonus) switch { > 0 => StatAnimation.Increase, < 0 => StatAnimation.Decrease, _ => StatAnimation.None };
    }

    private void ViewClosed()
    {
        model.Deactivate();
        if (active is not null) StopListeningToEquipment();
        (active, shortInfoController) = (null, null);
    }

    private void ListenToEquipment()
    {
        if (inventoryAttachingHandler is not null)
        {
            inventoryAttachingHandler.OnInventoryAttached += InventoryAttached;
            inventoryAttachingHandler.OnInventoryDetached += InventoryDetached;
        }
        if (inventoryRepository is not null) inventoryRepository.OnInventoryUpgraded += InventoryUpgraded;
    }

    private void StopListeningToEquipment()
    {
        if (inventoryAttachingHandler is not null)
        {
            inventoryAttachingHandler.OnInventoryAttached -= InventoryAttached;
            inventoryAttachingHandler.OnInventoryDetached -= InventoryDetached;
        }
        if (inventoryRepository is not null) inventoryRepository.OnInventoryUpgraded -= InventoryUpgraded;
    }

    private void Connect(IHeroFullInfoView view)
    {
        view.OnLessInfoRequired += ShowShortInfo;
        view.OnViewClosed += ViewClosed;
        view.OnViewDestroyed += Disconnect;
        view.OnAttachInventory += model.AttachInventory;
        view.OnDetachInventory += model.DetachInventory;
        view.OnShowInventoryInfo += model.ShowInventoryInfo;
        view.OnRerollSkills += RerollSkills;
        view.OnLevelUpHero += LevelUpHero;
        view.OnSelectSkin += model.SelectSkin;
        model.OnHeroChanged += HeroChanged;
    }

    private void Disconnect()
    {
        view!.OnLessInfoRequired -= ShowShortInfo;
        view.OnViewClosed -= ViewClosed;
        view.OnViewDestroyed -= Disconnect;
        view.OnAttachInventory -= model.AttachInventory;
        view.OnDetachInventory -= model.DetachInventory;
        view.OnShowInventoryInfo -= model.ShowInventoryInfo;
        view.OnRerollSkills -= RerollSkills;
        view.OnLevelUpHero -= LevelUpHero;
        view.OnSelectSkin -= model.SelectSkin;
        model.OnHeroChanged -= HeroChanged;
    }
}
