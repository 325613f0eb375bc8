/*
 * Runs the window with a hero's full card. Activate leads to Show, which remembers the parameters,
 * has Refresh build the content through the model and fill the view, and then opens it. Two sets
 * of handlers live for different times: those of Connect as long as the view, those for equipment,
 * town and health only while a card is open. Changes to the hero, his things or the town end in
 * Refresh, which reads everything anew. ViewClosed clears the state that Show has set.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <param name="showInventoryInfo">Whether the card counts the hero's equipment and lets the player change it.</param>
/// <param name="singleMode">Whether the windows under the card are hidden.</param>
public readonly record struct FullHeroInfoDisplayParameters(
    IHero hero,
    IHeroesHealthProvider healthProvider,
    bool showInventoryInfo = false,
    bool heroIsMercenary = false,
    bool allowSkinsChange = false,
    bool singleMode = false,
    bool rerollAvailable = false,
    bool levelUpAvailable = false
);

/// <summary>
/// What the view needs besides the hero: which buttons it may offer, already decided by Refresh.
/// </summary>
public readonly record struct HeroFullInfoViewContent(
    IHeroFullInfo heroInfo,
    bool showShortInfoButton,
    bool skinsAvailable,
    bool rerollAvailable,
    bool levelUpAvailable
);

public interface IHeroFullInfoController
{
    /// <param name="shortInfoController">The short card that the player can change to, if any.</param>
    void Activate(FullHeroInfoDisplayParameters parameters, IHeroShortInfoController? shortInfoController);
}

/// <param name="findTown">Finds the town, which is loaded later than the cards; none in a battle.</param>
public sealed class HeroFullInfoController(
    IHeroFullInfoModel model,
    IHeroFullInfoViewLoader viewLoader,
    IHeroInventoryAttachingHandler? inventoryAttachingHandler,
    IInventoryRepository? inventoryRepository,
    Func<ICityBuildingStructure?> findTown
) : ObjectUnderProfiler, IHeroFullInfoController, IReleasable
{
    private readonly KeptView<IHeroFullInfoView> window = new(viewLoader.LoadView);
    private readonly FollowedHealth health = new();
    /// <summary>
    /// Null while no card is open. It also tells whether the equipment and town handlers are
    /// attached, so it must change together with them.
    /// </summary>
    private FullHeroInfoDisplayParameters? active;
    private IHeroShortInfoController? shortInfoController;
    /// <summary>
    /// Kept so that ViewClosed takes the handler off the same town that Show gave it to.
    /// </summary>
    private ICityBuildingStructure? town;

    public void Activate(FullHeroInfoDisplayParameters parameters, IHeroShortInfoController? shortInfoController) =>
        window.Use(_ => Show(parameters, shortInfoController), Connect);

    /// <summary>
    /// If the view was never loaded, nothing was connected and Disconnect would have no view to
    /// work on.
    /// </summary>
    public void Release()
    {
        if (window.view is not null)
            Disconnect();
    }

    private void Show(FullHeroInfoDisplayParameters parameters, IHeroShortInfoController? shortInfoController)
    {
        // Show can run again for another hero while the card is open. Attaching then a second time
        // would run the handlers twice per change, and ViewClosed would take off only one of them.
        if (active is null)
        {
            ListenToEquipment();
            town = findTown();
            town?.OnBuildingUpgradeFinished += HouseFinished;
        }
        (active, this.shortInfoController) = (parameters, shortInfoController);
        // Reads active and the short card's controller, so both have to be set before it.
        Refresh();
        // Replaces the following of the former hero, if there was one.
        health.Begin(parameters.hero, parameters.healthProvider, window.view!.ShowHealth);
        window.view.Open(parameters.singleMode);
    }

    /// <summary>
    /// Does nothing once the card is closed, so a late answer from the model does no harm. The
    /// skins button needs both the caller's permission and a model that has skins.
    /// </summary>
    private void Refresh()
    {
        if (active is not { } shown)
            return;
        IHeroFullInfo info = model.GetFullHeroInfo(shown.hero, shown.healthProvider, shown.showInventoryInfo, shown.heroIsMercenary);
        window.view!.FillWith(
            new(
                info,
                shortInfoController is not null,
                shown.allowSkinsChange && model.hasSkins,
                shown.rerollAvailable,
                shown.levelUpAvailable
            )
        );
    }

    /// <summary>A monument lets its heroes rise.</summary>
    private void HouseFinished(ICityBuilding house) => Refresh();

    /// <summary>
    /// Puts the new hero into a copy of the parameters; the health provider and the switches stay
    /// as they were given.
    /// </summary>
    private void HeroChanged(IHero hero)
    {
        if (active is not null)
            active = active.Value with { hero = hero };
        Refresh();
    }

    // Closing the window clears the active card, so it is copied first.
    private void ShowShortInfo()
    {
        if (active is not { } shown || shortInfoController is not { } controller)
            return;
        window.view!.Close();
        // Hands over the same hero and switches, and this controller too.
        controller.Activate(
            new(
                shown.hero,
                shown.healthProvider,
                shown.showInventoryInfo,
                shown.heroIsMercenary,
                shown.allowSkinsChange,
                Alignment.Center,
                shown.singleMode,
                shown.rerollAvailable,
                shown.levelUpAvailable
            ),
            this
        );
    }

    /// <summary>
    /// Refresh goes along as a callback, so the card is filled again when the model calls it and
    /// not at once.
    /// </summary>
    private void RerollSkills()
    {
        if (active is { } shown)
            model.RerollHeroSkills(shown.hero, Refresh);
    }

    private void LevelUpHero()
    {
        if (active is { } shown)
            model.LevelUpHero(shown.hero, Refresh);
    }

    /// <summary>
    /// Putting a thing on changes a stat by its whole bonus, and taking it off by the reverse: a
    /// bonus of 4 taken off gives -4 and so a decrease.
    /// </summary>
    private void InventoryAttached(IHero hero, IInventory inventory) => Animate(bonus => bonus(inventory.bonuses));

    private void InventoryDetached(IHero hero, IInventory inventory) => Animate(bonus => -bonus(inventory.bonuses));

    /// <summary>
    /// Only the gain over the level before counts, with currentLevel taken as the level just
    /// reached. A bonus of 5 now and 3 before gives 2, an increase; an unchanged bonus isn't
    /// marked.
    /// </summary>
    private void InventoryUpgraded(IInventory inventory, IUpgradedInventoryInfo info) =>
        Animate(bonus => bonus(inventory.GetBonuses(inventory.currentLevel)) - bonus(inventory.GetBonuses(inventory.currentLevel - 1)));

    /// <summary>
    /// The caller says how the change follows from a bonus, and this applies it to seven stats in
    /// turn. The view hears of the directions first and gets the new numbers from Refresh
    /// afterwards.
    /// </summary>
    private void Animate(Func<Func<IInventoryBonuses, int>, int> changeOf)
    {
        window.view!.AnimateLuck(Mark(bonuses => bonuses.luckBonus));
        window.view.AnimatePower(Mark(bonuses => bonuses.mightBonus));
        window.view.AnimateLife(Mark(bonuses => bonuses.vitalityBonus));
        window.view.AnimateIntelligence(Mark(bonuses => bonuses.intelligenceBonus));
        window.view.AnimateRegeneration(Mark(bonuses => bonuses.regenerationBonus));
        window.view.AnimateAgility(Mark(bonuses => bonuses.dexterityBonus));
        window.view.AnimateArmor(Mark(bonuses => bonuses.inputDamageBonus));
        Refresh();

        // Only the sign of the change matters to the view, not its size.
        StatAnimation Mark(Func<IInventoryBonuses, int> bonus) =>
            changeOf(bonus) switch
            {
                > 0 => StatAnimation.Increase,
                < 0 => StatAnimation.Decrease,
                _ => StatAnimation.None,
            };
    }

    /// <summary>
    /// Undoes what Show has set up. The check for an open card comes before the fields are cleared,
    /// because afterwards nothing would tell that handlers are still attached.
    /// </summary>
    private void ViewClosed()
    {
        model.Deactivate();
        if (active is not null)
        {
            StopListeningToEquipment();
            town?.OnBuildingUpgradeFinished -= HouseFinished;
        }
        (active, shortInfoController) = (null, null);
        health.End();
    }

    /// <summary>
    /// Either source may be missing, and is then skipped. A changed quantity only refreshes the
    /// card, while the other three events also animate the stats.
    /// </summary>
    private void ListenToEquipment()
    {
        if (inventoryAttachingHandler is not null)
        {
            inventoryAttachingHandler.OnInventoryAttached += InventoryAttached;
            inventoryAttachingHandler.OnInventoryDetached += InventoryDetached;
        }
        if (inventoryRepository is not null)
        {
            inventoryRepository.OnInventoryUpgraded += InventoryUpgraded;
            inventoryRepository.OnInventoriesQuantityChanged += Refresh;
        }
    }

    /// <summary>
    /// Has to mirror ListenToEquipment: a handler left on would call Refresh or Animate for a
    /// closed card.
    /// </summary>
    private void StopListeningToEquipment()
    {
        if (inventoryAttachingHandler is not null)
        {
            inventoryAttachingHandler.OnInventoryAttached -= InventoryAttached;
            inventoryAttachingHandler.OnInventoryDetached -= InventoryDetached;
        }
        if (inventoryRepository is not null)
        {
            inventoryRepository.OnInventoryUpgraded -= InventoryUpgraded;
            inventoryRepository.OnInventoriesQuantityChanged -= Refresh;
        }
    }

    /// <summary>
    /// The player's wishes for equipment and skins go straight to the model. Rerolling and
    /// levelling up pass through this class, because they need the active hero.
    /// </summary>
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
        // Sits on the model and not on the view, so it wouldn't go away with the view by itself.
        model.OnHeroChanged += HeroChanged;
    }

    /// <summary>
    /// Has to take off all that Connect puts on, so a handler added there needs its line here. It
    /// runs when the view is destroyed or the controller released, and needs window.view to be
    /// still there.
    /// </summary>
    private void Disconnect()
    {
        window.view!.OnLessInfoRequired -= ShowShortInfo;
        window.view.OnViewClosed -= ViewClosed;
        window.view.OnViewDestroyed -= Disconnect;
        window.view.OnAttachInventory -= model.AttachInventory;
        window.view.OnDetachInventory -= model.DetachInventory;
        window.view.OnShowInventoryInfo -= model.ShowInventoryInfo;
        window.view.OnRerollSkills -= RerollSkills;
        window.view.OnLevelUpHero -= LevelUpHero;
        window.view.OnSelectSkin -= model.SelectSkin;
        model.OnHeroChanged -= HeroChanged;
    }
}
