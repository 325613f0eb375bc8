/*
 * Runs one equipment slot on a hero's card. FillWith sets the pictures and remembers what the slot
 * allows; after that, touches switch it between a neutral state and one in which its info and
 * remove buttons are out. The slot changes no equipment itself but tells its listeners through
 * events, passing itself along. MoveToNeutralState is public, so an owner can also put the buttons
 * away.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>A place for equipment on a hero's card: shut, empty with a hint of what belongs there, or with something in it.</summary>
public sealed class InventorySlotPanel : ElementWithTooltip, IInventoryPortrait
{
    /// <summary>
    /// The first three are kept from the last FillWith for later touches. The fourth is true while
    /// the buttons are hidden.
    /// </summary>
    private bool allowRemove,
        allowInfo,
        showAvailableIcon,
        neutralView = true;
    private string hint = "";

    /// <summary>
    /// Raised on touching a slot with nothing worn in it, which includes a shut one, so listeners
    /// must tell the two apart themselves.
    /// </summary>
    public event Action<InventorySlotPanel>? OnSlotClicked;
    public event Action<InventorySlotPanel>? OnClearSlot;
    public event Action<InventorySlotPanel>? OnShowInfo;
    public event Action<InventorySlotPanel>? OnActivated;

    public required Image lockImage { get; init; }
    public required Image icon { get; init; }
    public required Button removeButton { get; init; }
    public required Button infoButton { get; init; }
    public required Sprite? infoSign { get; init; }
    public required Sprite? upgradeSign { get; init; }
    public required Image availableIcon { get; init; }
    public required Image typeIcon { get; init; }
    public required Image frame { get; init; }
    public required Sprite? defaultFrame { get; init; }
    public required IReadOnlyDictionary<InventorySlotId, Sprite?> typeHintIcons { get; init; }

    protected override string tooltipText => hint;

    public void FillWith(IInventorySlotInfo info)
    {
        // The type None means shut, and then a given picture is ignored. Exactly one of lock, worn
        // icon and type hint is active: an open slot without a picture, for instance, shows only
        // the hint.
        bool isOpen = info.slotType != InventorySlotId.None,
            isWorn = isOpen && info.inventoryRenderResource is not null;
        lockImage.sceneObject.active = !isOpen;
        icon.sceneObject.active = isWorn;
        typeIcon.sceneObject.active = isOpen && !isWorn;
        showAvailableIcon = isOpen && (info.hasAvailableInventories || info.canBeUpgraded);
        (allowInfo, allowRemove) = (isWorn, isWorn && info.canBeDetached);
        // Connecting draws through the two rendering components below, which are the icon and the
        // frame. An empty slot has nothing to connect, so it takes the default frame back, or that
        // of the former item would stay.
        if (isWorn)
            info.inventoryRenderResource!.ConnectToPortrait(this);
        else
            frame.sprite = defaultFrame;
        if (isOpen && !isWorn && typeHintIcons.TryGetValue(info.slotType, out Sprite? picture))
            typeIcon.sprite = picture;
        infoButton.Called(info.canBeUpgraded ? "default/ID_INVENTORY_INFO_UPGRADE" : "default/ID_INVENTORY_INFO");
        infoButton.image!.sprite = info.canBeUpgraded ? upgradeSign : infoSign;
        hint = info.hint;
        // Filling ends in the neutral state, so buttons that were out for the former item don't
        // stay over the new one.
        availableIcon.sceneObject.active = showAvailableIcon;
        (infoButton.sceneObject.active, removeButton.sceneObject.active, neutralView) = (false, false, true);
    }

    public void MoveToNeutralState()
    {
        if (neutralView)
            return;
        (infoButton.sceneObject.active, removeButton.sceneObject.active, neutralView) = (false, false, true);
        availableIcon.sceneObject.active = showAvailableIcon;
    }

    public void OnRemoveInventoryButtonClicked()
    {
        TooltipWidget.MakeInvisible(); // it tells about what goes
        OnClearSlot?.Invoke(this);
    }

    public void OnInfoButtonClicked() => OnShowInfo?.Invoke(this);

    /// <summary>
    /// Gives null when the caller asks for a kind of component that the icon is not.
    /// </summary>
    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;

    public T? GetFrameRenderingComponent<T>()
        where T : class => frame as T;

    protected override void Created()
    {
        base.Created();
        OnClicked += _ => Touched();
    }

    private void Touched()
    {
        // While the buttons are out, a touch on the slot only puts them away and raises no event.
        if (!neutralView)
        {
            MoveToNeutralState();
            return;
        }
        if (!allowRemove && !allowInfo)
        {
            OnSlotClicked?.Invoke(this);
            return;
        }
        (removeButton.sceneObject.active, infoButton.sceneObject.active, neutralView) = (allowRemove, allowInfo, false);
        // The sign gives way to the buttons; MoveToNeutralState brings it back from the remembered
        // flag.
        availableIcon.sceneObject.active = false;
        OnActivated?.Invoke(this);
    }
}
