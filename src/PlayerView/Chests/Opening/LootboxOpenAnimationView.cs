/*
 * Runs one opening from the loading of its clips to the closing of the window. ShowAnimation fills
 * the panels and asks for the clips, Play starts them and opens the window, and a mark in the last
 * clip leads to Finish. The flag animationFinished decides what a tap does: Skip before that
 * moment, Leave after it. Leave may first show extra money, and Complete then reports the end. The
 * Set methods must be called before ShowAnimation, which can't do without the animators' provider.
 */
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pointers;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Shows how a chest opens. The first tap skips to the end, the next one closes the window.</summary>
public sealed class LootboxOpenAnimationView : Widget, IPointerClickHandler
{
    private const float SkippingSpeed = 100;
    private const float SecondsTillRating = 5;

    private bool animationFinished = true;
    /// <summary>
    /// Gathered while the panels are filled, and needed only at the end, to decide whether to ask
    /// for a rating.
    /// </summary>
    private bool hasMythicalItems;
    private float defaultAnimationSpeed = 1;
    private ILootboxAnimator? activeAnimator;
    private IIncome? additionalReward;

    private IInventoryInfoProvider? inventoryInfoProvider;
    private ILootboxAnimatorsProvider? animatorsProvider;
    private IWaitDialog? waitDialog;
    private IInventoryRepository? inventoryRepository;
    private IRateMeController? rateMeController;
    private IRewardsModel? rewardsModel;

    public event Action? OnFinished;
    public event Action? OnJumpAnimationStarted;
    public event Action? OnAnimationClosed;
    public event Action? OnAnimationCancelled;

    public required LootboxItemPanel[] itemsPanels { get; init; }
    public required Animator openAnimator { get; init; }
    public required LootboxOpenAnimationEvents animationEvents { get; init; }
    public required ChestStage stage { get; init; }

    public void SetInventoryInfoProvider(IInventoryInfoProvider? provider) => inventoryInfoProvider = provider;

    public void SetAnimatorsProvider(ILootboxAnimatorsProvider provider) => animatorsProvider = provider;

    public void SetWaitDialog(IWaitDialog dialog) => waitDialog = dialog;

    public void SetInventoryRepository(IInventoryRepository repository) => inventoryRepository = repository;

    public void SetRateMeController(IRateMeController? controller) => rateMeController = controller;

    /// <param name="model">Shows the money that came with a chest; null where somebody else does.</param>
    public void SetRewardsView(IRewardsModel? model) => rewardsModel = model;

    public void ShowAnimation(IOpenedLootbox lootbox)
    {
        (animationFinished, hasMythicalItems, additionalReward) = (false, false, lootbox.income);
        // Counts the filled panels and also picks the clips: three things fill panels 0 to 2, and
        // clips for three places are loaded. Things beyond the last panel aren't shown.
        int slots = 0;
        foreach (ILootboxItemInfo item in lootbox.items)
        {
            if (slots == itemsPanels.Length)
                break;
            // Null for what isn't equipment. It then doesn't count as mythical, and Describe
            // treats it as ordinary.
            IInventory? inventory = inventoryRepository?.GetInventory(item.id);
            hasMythicalItems |= inventory?.rarity == InventoryRarity.Mythical;
            itemsPanels[slots].FillWith(item);
            itemsPanels[slots++].Describe(inventory);
        }
        // A panel plays its sound when it is enabled, so all are hidden here and the clip enables
        // each one at its moment.
        foreach (LootboxItemPanel panel in itemsPanels)
            panel.sceneObject.active = false;
        // Stays open while the clips load; both ways through Play close it.
        waitDialog?.Open();
        animatorsProvider!.LoadOpenAnimatorFor(lootbox.type, slots, Play);
    }

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary)
            Tap();
    }

    public override void GoBack() => Tap();

    public override void Answer() => Tap();

    protected override void Created()
    {
        base.Created();
        animationEvents.OnOpenAnimationFinished += Finish;
        animationEvents.OnJumpAnimationStarted += () => OnJumpAnimationStarted?.Invoke();
        foreach (LootboxItemPanel panel in itemsPanels)
            panel.OnClicked += ShowItem;
        // Kept because Skip changes the speed; Play sets it back for the next chest.
        defaultAnimationSpeed = openAnimator.speed;
    }

    protected override void OnBecameInactive()
    {
        // The animator lets go of the clips before they are unloaded.
        openAnimator.clips = null;
        stage.Clear();
        activeAnimator?.Unload();
        activeAnimator = null;
    }

    private void Tap()
    {
        // Before Play has opened the window, a tap neither skips nor closes anything.
        if (state != State.Opened)
            return;
        if (animationFinished)
            Leave();
        else
            Skip();
    }

    private void Play(ILootboxAnimator? animator)
    {
        if (animator?.controller is null)
        {
            waitDialog?.Close();
            Finish();
            return;
        }
        activeAnimator = animator;
        openAnimator.clips = animator.controller;
        openAnimator.speed = defaultAnimationSpeed;
        // Only a mystic chest brings extra money, and it first turns into another chest.
        openAnimator.Play(additionalReward is null ? ChestOpenings.Jump : ChestOpenings.Change);
        Open();
        waitDialog?.Close(); // only now, or the town would come to the front and tell what the chest's spare copies brought
    }

    private void Finish()
    {
        animationFinished = true;
        OnFinished?.Invoke();
    }

    // One state may lead to another, so the animator is advanced until the last one has ended.
    private void Skip()
    {
        openAnimator.speed = SkippingSpeed;
        // Advancing reaches the clip's mark, which calls Finish and so ends the loop; OnFinished
        // is therefore raised before OnAnimationCancelled. The check of the state ends the loop if
        // the animator stops without reaching the mark.
        while (!animationFinished && openAnimator.state.Length > 0)
            openAnimator.Advance(1);
        // The skipped clips have still made their throws, so those pieces must be removed.
        stage.Settle();
        OnAnimationCancelled?.Invoke();
    }

    private void Leave()
    {
        Close();
        // With extra money to show, Complete runs only when the rewards are closed, so
        // OnAnimationClosed means that the money has been dealt with too.
        if (additionalReward is null || rewardsModel is null)
            Complete();
        else
            rewardsModel.ActivateFor(additionalReward, Placement.None, "", closed: Complete);
    }

    private void Complete()
    {
        bool wasMythical = hasMythicalItems; // the next chest may open at once
        OnAnimationClosed?.Invoke();
        if (wasMythical && rateMeController is not null)
            StartRoutine(AskForRating(rateMeController));
    }

    /// <summary>
    /// A panel takes the click itself, so it is handled here. Without an info provider it counts as
    /// a tap on the window. With one, it opens the details of equipment once the animation has
    /// finished, and does nothing otherwise. The panel keeps only type and id, so the thing is
    /// looked up again.
    /// </summary>
    private void ShowItem(LootboxItemPanel panel)
    {
        if (inventoryInfoProvider is null)
            Tap(); // nothing tells more about the thing here
        else if (
            animationFinished
            && panel.itemType == LootboxItemType.Inventory
            && inventoryRepository!.GetInventory(panel.itemId) is { } inventory
        )
            inventoryInfoProvider.ShowInfoFor(inventory, allowUpgrade: true, forUserCharacter: true, AttachInventoryPolicy.MultipleHero);
    }

    private static IEnumerator AskForRating(IRateMeController controller)
    {
        // Leaves five seconds between the closing of the chest and the question.
        yield return Wait.Seconds(SecondsTillRating);
        controller.TryShow(RateMeReason.RareCard, "");
    }
}
