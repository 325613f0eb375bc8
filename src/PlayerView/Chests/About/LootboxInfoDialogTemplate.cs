/*
 * Builds the chest information window in code and hands its pieces to a LootboxInfoView, which
 * later fills them and switches them on and off. The left side holds the chest's picture with a
 * row of gift cards beneath, the right side a text on the number of things, a row for each rarity
 * and the sentence for mystic chests. Pieces that exclude one another are all built here, and the
 * view picks among them.
 */
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.PlayerView.Chests.About;

internal sealed class LootboxInfoDialogTemplate : ViewTemplate<LootboxInfoView>
{
    private const float PictureSize = 200,
        SlotSize = 34;

    public override string path => "Metagame/UI/Dialogs/LootboxInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("LootboxInfoDialog", parent, width: 620);
        Label title = window.AddTitle();
        Row content = window.content.AddRow(20, "Content");
        content.growsHigh = true;
        // The height leaves room for the picture, the cards and a gap: 200 + 34 + 10 = 244. The
        // pictures hang from the top edge and the cards stand on the bottom edge, so the gap of 10
        // lies between them.
        RectTransform picture = content.transform.AddPlace("Picture", PictureSize, PictureSize + SlotSize + 10);
        picture.sceneObject.Add(new LayoutItem { width = PictureSize, height = PictureSize + SlotSize + 10 });
        Image simple = AddPicture(picture, "Simple"),
            mystic = AddPicture(picture, "Mystic");
        // Makes groups of 1, 2, 3 and 4 cards in that order, so the group at index i has i + 1
        // cards. FillWith counts on this order when it picks the group for a chest.
        SceneObject[] slots = [.. Enumerable.Range(1, ChestOpenings.MostPlaces).Select(count => AddSlots(picture, count))];
        Column lines = content.transform.AddColumn(6, "Rarities").Taking(share: 1);
        lines.growsHigh = true;
        Label places = lines.transform.AddText(TextStyles.Body, "lootboxes/ID_CHEST_PLACES", wraps: true);
        (SceneObject, Label)[] rarities = [.. Enum.GetValues<InventoryRarity>().Select(rarity => AddRarity(lines, rarity))];
        // This label serves as both the panel and the text of the mystic description: the view
        // switches its scene object and writes into the label itself.
        Label sentence = lines.transform.AddText(TextStyles.Body, wraps: true, name: "Mystic");
        Row buttons = window.AddButtons();
        Button open = buttons.transform.AddButton(ButtonKind.Main, "lootboxes/ID_OPEN"),
            buy = buttons.transform.AddButton(ButtonKind.Price);
        Image priceIcon = buy.transform.AddPlace("Icon", 26, 26).sceneObject.Add<Image>();
        // The icon is added when the button already exists, so it has to be moved ahead of the
        // button's other children.
        priceIcon.transform.SetAsFirstSibling();
        LootboxInfoView view = window.top.Add(
            new LootboxInfoView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                lootboxName = title.Get<LocalizedText>(),
                simpleLootboxIcon = simple,
                mysticLootboxIcon = mystic,
                itemsPanels = rarities,
                buyButton = buy,
                openButton = open,
                openButtonActionLabel = open.Label().Get<LocalizedText>(),
                price = buy.Label(),
                priceIcon = priceIcon,
                slotsGroups = slots,
                slotsInfo = places.Get<LocalizedText>(),
                mysticChestDescriptionPanel = sentence.sceneObject,
                mysticChestDescription = sentence,
            }
        );
        // The close button and the two clicks are bound last because they call methods of the
        // view, which needs all the other pieces first. Closing goes through view.Close, so the
        // model hears of it.
        window.AddClose(view.Close);
        (open.clicked, buy.clicked) = (view.OpenClicked, view.BuyClicked);
        return window.top;
    }

    private static Image AddPicture(Transform parent, string name)
    {
        // Both pictures are pinned to the same place at the top middle. They would cover each
        // other if the view did not show just one at a time.
        RectTransform place = parent.AddPlace(name).Pin(new(.5f, 1), Vector2.Zero, new(PictureSize));
        return place.sceneObject.Add<Image>();
    }

    /// <summary>Adds one card for each thing that the chest holds.</summary>
    private static SceneObject AddSlots(Transform parent, int count)
    {
        Row row = parent.AddRow(6, $"{count} things");
        row.sceneObject.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(PictureSize, SlotSize));
        for (int i = 0; i < count; i++)
            row.transform.AddIcon("gift");
        return row.sceneObject;
    }

    private static (SceneObject, Label) AddRarity(Column lines, InventoryRarity rarity)
    {
        Row row = lines.transform.AddListRow(42, rarity.ToString());
        // The rarity's number is the index into the names, so 2 gives "portrait/epic". The enum's
        // values must run from 0 to 3 in this order; a further rarity needs a name here, or the
        // index is out of range.
        Image frame = row.transform.AddPicture("portrait/" + ((string[])["common", "rare", "epic", "legendary"])[(int)rarity], 30, 30);
        frame.Taking(width: 30, height: 30);
        return (row.sceneObject, row.transform.AddText(TextStyles.RowTitle).Taking(share: 1));
    }
}
