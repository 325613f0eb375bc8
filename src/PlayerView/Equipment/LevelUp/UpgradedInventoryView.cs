/*
 * Holds the window that presents an upgraded thing: its contracts, its loader, the widget and the
 * template that builds it. The template makes the scene objects and hands the name, bonuses and
 * avatar to UpgradedInventoryView, whose FillWith later writes the upgrade's data into them.
 * Callers fill the view first and then open it.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Equipment.About;

namespace Viruzurive.PlayerView.Equipment.LevelUp;

public interface IUpgradedInventoryView
{
    event Action? OnReleased;
    void FillWith(IUpgradedInventoryInfo info);
    void Open();
}

public interface IUpgradedInventoryViewLoader
{
    void LoadView(Action<IUpgradedInventoryView?> loadedCallback);
}

public sealed class UpgradedInventoryViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IUpgradedInventoryView>(location, servicesProvider, GameData.Metagame),
        IUpgradedInventoryViewLoader;

/// <summary>Shows an upgraded thing. A touch anywhere closes the window.</summary>
public sealed class UpgradedInventoryView : Widget, IUpgradedInventoryView
{
    public event Action? OnReleased;

    public required LocalizedText inventoryName { get; init; }
    public required InventoryBonusItem[] bonuses { get; init; }
    public required InventoryAvatar avatar { get; init; }

    public void FillWith(IUpgradedInventoryInfo info)
    {
        // The title is one localized text with two parameters, so translations decide the order of
        // name and level. The name is itself a key and is localized before it goes in.
        inventoryName.SetParameter("NAME", Localization.Loc(info.name));
        inventoryName.SetParameter("LEVEL", info.level.ToString(CultureInfo.InvariantCulture));
        info.inventoryResource.ConnectToPortrait(avatar);
        bonuses.FillWith(info.bonuses);
    }

    /// <summary>
    /// Hands the base opening to WhenFree instead of calling it directly, so a caller must not
    /// count on the window being open when this returns.
    /// </summary>
    public override void Open() => WhenFree(base.Open);

    public override void Release()
    {
        // Listeners are told before the base class releases the widget, so their handlers run
        // ahead of that teardown.
        OnReleased?.Invoke();
        base.Release();
    }
}

internal sealed class UpgradedInventoryTemplate : ViewTemplate<UpgradedInventoryView>
{
    private const float PictureSize = 168;

    public override string path => "Metagame/UI/Dialogs/UpgradedInventoryInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("UpgradedInventoryInfoDialog", parent, 640);
        Label name = window.AddTitle("inventories/ID_NAME_WITH_LEVEL");
        Row stage = window.content.AddRow(0, "Stage");
        stage.rectangle.sizeDelta = new(100, PictureSize);
        Image rays = stage.transform.AddPicture("portrait/rays", name: "Rays").Free();
        // The rays are 168 * 1.35 = 226.8 across, 58.8 more than the stage is high, so they show
        // around the avatar.
        rays.rectangle.Pin(new(.5f), Vector2.Zero, new(PictureSize * 1.35f));
        InventoryAvatar avatar = stage.transform.AddInventoryAvatar(PictureSize);
        InventoryBonusItem[] bonuses = window.content.AddBonuses();
        Button done = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        UpgradedInventoryView view = window.top.Add(
            new UpgradedInventoryView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                inventoryName = name.Get<LocalizedText>(),
                bonuses = bonuses,
                avatar = avatar,
            }
        );
        // A button on the window itself makes a touch inside it close the view, while
        // closeOnBackground covers touches outside. Both buttons are wired after the view is made
        // because they need its Close.
        window.animatedPart.sceneObject.Add(new Button { clicked = view.Close });
        done.clicked = view.Close;
        return window.top;
    }
}
