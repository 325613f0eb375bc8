/*
 * Builds the scene objects of the spell info dialog in code and binds them to a SpellBookInfoView.
 * Build puts the picture and cost beside the description, and below them two alternatives: the
 * notice for the highest level, and a column with the action title, requirement slots and buttons.
 * The view's Show later switches between these two. The controls are made first because the view
 * takes them as required properties, and the click handlers are set last because they need the
 * view.
 */
namespace Viruzurive.PlayerView.SpellBook;

internal sealed class SpellBookInfoViewTemplate : ViewTemplate<SpellBookInfoView>
{
    /// <summary>
    /// The number of slots limits the costs that the dialog can show: with four, the view's
    /// ShowRequirements leaves out a fifth currency.
    /// </summary>
    private const int Currencies = 4;
    private const float PictureSize = Viruzurive.Art.Spells.SpellBook.PageSize;

    public override string path => "Metagame/UI/Dialogs/SpellBookInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("SpellBookInfoDialog", parent, 640);
        Label title = window.AddTitle();
        Row halves = window.content.AddRow(24, "Halves");
        Column left = halves.transform.AddColumn(8, "Left").Taking(width: PictureSize);
        left.fillsAcross = false;
        left.alignment = new(.5f, 1);
        Image picture = left.transform.AddPlace("Picture", PictureSize, PictureSize).sceneObject.Add<Image>();
        Row cost = left.transform.AddRow(4, "Cost");
        cost.rectangle.sizeDelta = new(100, 34);
        // This icon only holds the place until ShowCost in the view sets the element that the
        // spell needs most.
        Image element = cost.transform.AddIcon("air");
        Label price = cost.transform.AddText(TextStyles.RowTitle with { Size = 20 });
        // The numbers are light, so they need a dark background.
        Image board = halves.transform.AddSurface("window/bar", "Board").Taking(share: 1);
        board.sceneObject.Add(
            new Column
            {
                margins = new(18, 14),
                growsHigh = true,
                leastSize = new(0, 168),
            }
        );
        Label description = board.transform.AddText(
            TextStyles.OnWood with
            {
                Face = Viruzurive.Engine.Text.Face.Body,
                Size = 16,
            },
            align: new(0, 1),
            wraps: true
        );

        window.content.AddLine();
        Label reached = window.content.AddText(TextStyles.Label, "spellbook/ID_HIGHEST_LEVEL", new(.5f));
        Column next = window.content.AddColumn(10, "Next");
        next.growsHigh = true;
        Label action = next.transform.AddText(TextStyles.Label, align: new(.5f), wraps: true);
        Row asked = next.transform.AddRow(16, "Requirements");
        asked.rectangle.sizeDelta = new(100, 36);
        // The spread runs the query once into an array, so the view keeps the very slots that were
        // added to the row.
        SpellBookInfoReqView[] slots = [.. Enumerable.Range(0, Currencies).Select(_ => AddSlot(asked.transform))];
        Row buttons = next.transform.AddRow(name: "Buttons");
        buttons.rectangle.sizeDelta = new(100, KitButtons.Height);
        // Both buttons share one row, since the view shows at most one of them at a time.
        Button unlock = buttons.transform.AddButton(ButtonKind.Main, "spellbook/ID_UNLOCK"),
            upgrade = buttons.transform.AddButton(ButtonKind.Main, "spellbook/ID_UPGRADE");
        unlock.countsDoubleAsOne = upgrade.countsDoubleAsOne = true;
        SpellBookInfoView view = window.top.Add(
            new SpellBookInfoView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                spellImage = picture,
                spellTitle = title,
                spellDesc = description,
                actionTitle = action,
                requirements = slots,
                costImage = element,
                costText = price,
                buttonUnlock = unlock,
                buttonUpgrade = upgrade,
                reached = reached.sceneObject,
                notReached = next.sceneObject,
                windSprite = Element("air"),
                earthSprite = Element("earth"),
                fireSprite = Element("fire"),
                waterSprite = Element("water"),
            }
        );
        window.AddClose(view.Close);
        unlock.clicked = view.OnUnlockClick;
        upgrade.clicked = view.OnUpgradeClick;
        return window.top;

        // Called while the view's properties are still being set, so it reaches the pictures
        // through the window's world and not through the view.
        Viruzurive.Engine.Pictures.Sprite? Element(string name) => window.top.world.Picture("icon/" + name);
    }

    private static SpellBookInfoReqView AddSlot(Transform row)
    {
        Row slot = row.AddRow(5, "Currency");
        slot.rectangle.sizeDelta = new(90, 36);
        // The gold icon is replaced when SpellBookInfoReqView.Init fills the slot with a currency.
        Image image = slot.transform.AddIcon("gold");
        Label amount = slot.transform.AddText(TextStyles.RowTitle);
        return slot.sceneObject.Add(new SpellBookInfoReqView { image = image, text = amount });
    }
}
