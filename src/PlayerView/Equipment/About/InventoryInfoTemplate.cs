/*
 * Builds the window about a thing in code: a title, two halves side by side and a line of buttons.
 * The left half holds the picture, type and rarity, the right one the bonuses, the limits and the
 * progress towards the next level. Build makes these parts first, then hands them to an
 * InventoryInfoView on the window's top object, and ties the clicks last, because they need the
 * view's methods. Most texts stay unset here until the view's FillWith.
 */
namespace Viruzurive.PlayerView.Equipment.About;

internal sealed class InventoryInfoTemplate : ViewTemplate<InventoryInfoView>
{
    private const float PictureSize = 148;

    /// <summary>
    /// InventoriesComponentsLocator.infoViewPrefabLocation names the same path for the loader, so
    /// change the two together.
    /// </summary>
    public override string path => "Metagame/UI/Dialogs/InventoryInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("InventoryInfoDialog", parent, 720);
        // The text behind this key takes the parameters NAME and LEVEL, which the view sets when
        // it is filled.
        Label name = window.AddTitle("inventories/ID_NAME_WITH_LEVEL");
        Row halves = window.content.AddRow(22, "Halves");
        (halves.alignment, halves.growsHigh) = (new(0, 1), true);
        Column left = halves.transform.AddColumn(8, "Left").Taking(width: 176);
        (left.alignment, left.fillsAcross, left.growsHigh) = (new(.5f), false, true);
        InventoryAvatar avatar = left.transform.AddInventoryAvatar(PictureSize);
        // A child of the avatar, not of the column, so it sits on the picture's corner and takes
        // no line among the texts.
        Button story = avatar.transform.AddIconButton("button/round", "info", name: "Story");
        story.sceneObject.rectangle.Pin(new(1, 0), new(14, -12), new(44));
        Label type = AddLine(left, TextStyles.RowTitle),
            rarity = AddLine(left, TextStyles.Quiet);

        // The left half has a fixed width of 176, and this one takes a share of what remains.
        Column right = halves.transform.AddColumn(8, "Right").Taking(share: 1);
        right.growsHigh = true;
        InventoryBonusItem[] bonuses = right.transform.AddBonuses();
        Label limits = right.transform.AddText(TextStyles.Quiet, wraps: true, name: "Limits");
        Row copies = right.transform.AddRow(10, "Copies");
        copies.rectangle.sizeDelta = new(100, 24);
        Bar bar = copies.transform.AddBar("good").Taking(share: 1, height: 20);
        // Both texts lie on the same bar, and the view shows one at a time: the progress below the
        // last level, the other at it. The second has a fixed key, so the view only has to switch
        // it on.
        Label progress = bar.AddBarText(),
            last = bar.AddBarText();
        last.sceneObject.Get<LocalizedText>().key = "default/ID_MAX_GRADE_ACHIEVED";
        Label price = copies.transform.AddText(TextStyles.Quiet, align: new(1, .5f), name: "Price");
        Image available = copies.transform.AddIcon("level up", "/small", "Available");

        Transform buttons = window.AddButtons().transform;
        Button equipt = buttons.AddButton(ButtonKind.Main, "inventories/ID_PUT_ON"),
            upgrade = buttons.AddButton(ButtonKind.Price, "inventories/ID_IMPROVE_FOR");
        // Starts hidden, because the controller fills the view first and opens it afterwards;
        // otherwise an empty window could be seen.
        InventoryInfoView view = window.top.Add(
            new InventoryInfoView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                inventoryName = name.Get<LocalizedText>(),
                rarity = rarity,
                type = type,
                limits = limits,
                upgradeProgress = progress,
                maxLevel = last,
                progressBar = bar,
                upgradePrice = upgrade.Label(),
                laterPrice = price,
                upgradeAvailableIcon = available,
                upgradeButton = upgrade,
                equiptButton = equipt,
                infoButton = story,
                bonuses = bonuses,
                avatar = avatar,
            }
        );
        (story.clicked, upgrade.clicked, equipt.clicked) = (view.InfoButtonClicked, view.UpgradeButtonClicked, view.EquiptButtonClicked);
        window.AddClose(view.Close);
        return window.top;
    }

    private static Label AddLine(Column column, TextStyle style)
    {
        Label label = column.transform.AddText(style, align: new(.5f));
        // The width is set by hand because the left column has fillsAcross off; 172 fits into its
        // 176.
        label.rectangle.sizeDelta = new(172, 20);
        return label;
    }
}
