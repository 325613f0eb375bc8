/*
 * Shows the passives on offer as cards, and those taken before as a strip of small signs with
 * tooltips. The template builds the window once with a fixed number of cards, while the strip gets
 * its items on demand from the factory that the template passes in. The controller then fills both
 * lists through SetPassives and SetChoosedPassives, which reuse the existing elements and hide the
 * spare ones. Cards and strip items both draw their icons through PassiveSigns.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Arenas.Draft;

public sealed class ChoosePassiveView : DraftOfferView
{
    /// <summary>
    /// Grows to the longest list shown so far and doesn't shrink; items beyond the current list are
    /// only hidden.
    /// </summary>
    private readonly List<ChoosedPassiveItem> choosedPassiveItems = [];

    /// <summary>The list of passives that were taken before, and its heading.</summary>
    public required CustomScrollRect choosedPassivesScroll { get; init; }
    public required Label choosedPassivesTitle { get; init; }
    public required Func<Transform, ChoosedPassiveItem> choosedPassiveItemPrefab { get; init; }

    protected override string nothingChosenId => "arena/ID_CHOOSE_FIRST";

    public void SetPassives(IReadOnlyList<IColliseumPassive> passives)
    {
        // Goes over the cards, not the passives: with three cards and two passives, the card at
        // index 2 is hidden, and a fourth passive would not be shown. The cast holds because the
        // template fills the offer with ColliseumPassiveToChooseItem.
        for (int i = 0; i < offer.Length; i++)
        {
            offer[i].sceneObject.active = i < passives.Count;
            if (i < passives.Count)
                ((ColliseumPassiveToChooseItem)offer[i]).ShowWith(passives[i]);
        }
    }

    public void SetChoosedPassives(IReadOnlyList<IColliseumPassive> passives)
    {
        // Creates just the missing items. With two items and three passives, one is added; when
        // two passives follow later, the item at index 2 stays in the list and is hidden below.
        while (choosedPassiveItems.Count < passives.Count)
            choosedPassiveItems.Add(choosedPassiveItemPrefab(choosedPassivesScroll.content));
        for (int i = 0; i < choosedPassiveItems.Count; i++)
        {
            choosedPassiveItems[i].sceneObject.active = i < passives.Count;
            if (i < passives.Count)
                choosedPassiveItems[i].SetInfo(passives[i]);
        }
        // In the first choice of a run nothing has been taken yet, so the heading disappears
        // together with the strip.
        choosedPassivesScroll.sceneObject.active = choosedPassivesTitle.sceneObject.active = passives.Count > 0;
    }
}

/// <summary>The card of a passive on offer.</summary>
public sealed class ColliseumPassiveToChooseItem : OfferCard
{
    public required PassiveSigns signs { get; init; }
    public required LocalizedText nameLabel { get; init; }
    public required Label description { get; init; }

    public void ShowWith(IColliseumPassive passive)
    {
        // Changes along with the pictures, because the same card stands for another passive after
        // a reroll.
        id = passive.id;
        signs.ShowWith(passive);
        // The name is handed over as a key for LocalizedText to look up, whereas the description
        // is already a finished text.
        nameLabel.key = passive.nameId;
        description.text = passive.description;
    }
}

/// <summary>A passive that was taken before. Holding it shows what it does.</summary>
public sealed class ChoosedPassiveItem : ElementWithTooltip
{
    private string description = "";

    public required PassiveSigns signs { get; init; }

    protected override string tooltipText => description;

    public void SetInfo(IColliseumPassive passive)
    {
        // The name is looked up here and joined with the description, so the tooltip keeps this
        // text until the next SetInfo.
        description = TextStyles.Titled(Localization.Loc(passive.nameId), "\n" + passive.description);
        signs.ShowWith(passive);
    }
}

/// <summary>The icons of a passive: the main one, and smaller ones for its effect where the main one only says for whom it is.</summary>
public sealed class PassiveSigns : ComponentUnderProfiler
{
    public required ColliseumPassivePortrait mainIcon { get; init; }
    public required ColliseumPassivePortrait smallIcon1 { get; init; }
    public required ColliseumPassivePortrait smallIcon2 { get; init; }

    /// <summary>
    /// Sets all three portraits at each call, since the cards and strip items that own them are
    /// reused for other passives.
    /// </summary>
    public void ShowWith(IColliseumPassive passive)
    {
        passive.mainIcon.ConnectToPortrait(mainIcon);
        smallIcon1.ShowWith(passive.smallIcon1);
        smallIcon2.ShowWith(passive.smallIcon2);
    }
}

internal sealed class ChoosePassiveTemplate : ViewTemplate<ChoosePassiveView>
{
    /// <summary>
    /// The number of cards built. SetPassives can't show more than this, so it has to keep up with
    /// the size of the offer that the model draws.
    /// </summary>
    private const int Offered = 3;
    /// <summary>
    /// Width is that of the window: three cards of 208 take 624 of the 760, which leaves 136 for
    /// gaps and margins. Packed is the side of a passive in the strip.
    /// </summary>
    private const float Width = 760,
        Packed = 48;
    private static readonly Vector2 card = new(208, 236);

    public override string path => "Metagame/UI/Dialogs/ChoosePassiveDialog";

    /// <summary>
    /// Builds the parts first and the view last, because the view's required properties take the
    /// finished cards, buttons and strip.
    /// </summary>
    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ChoosePassiveDialog", parent, Width);
        window.AddTitle("arena/ID_CHOOSE_PASSIVE_TITLE");
        Row offer = window.content.AddRow(14, "Offer").Taking(height: card.Y);
        ColliseumPassiveToChooseItem[] passives = [.. Enumerable.Range(0, Offered).Select(_ => AddPassive(offer.transform))];
        Label title = window.content.AddText(TextStyles.Label, "arena/ID_CHOSEN_PASSIVES", new(.5f));
        // The strip is 8 higher than its items, 56 against 48.
        CustomScrollRect packed = window.content.AddStrip(10, "Packed").Taking(height: Packed + 8);
        (Button about, Button reset, Button ok) = window.AddOfferButtons();
        // The view is born hidden, as the controller opens it after filling it. It ignores the
        // back button: the run goes on from the callback of a choice, so leaving without one would
        // strand it.
        window
            .top.Add(
                new ChoosePassiveView
                {
                    bornVisible = false,
                    fadeBackground = true,
                    ignoreBackButton = true,
                    animatedPart = window.animatedPart,
                    offer = passives,
                    okButton = ok,
                    resetButton = reset,
                    resourcePanels = window.top.transform.AddPurse(ColliseumResetModel.supportedCurrencies),
                    choosedPassivesScroll = packed,
                    choosedPassivesTitle = title,
                    choosedPassiveItemPrefab = AddPacked,
                }
            )
            .Listen(about);
        return window.top;
    }

    private static ColliseumPassiveToChooseItem AddPassive(Transform offer)
    {
        Button button = offer.AddOfferCard(card);
        PassiveSigns signs = AddSigns(button.transform, 84, 34);
        // The texts wrap inside the card: 208 - 20 gives 188 for the name, and the description
        // gets 184.
        Label name = button.transform.AddText(TextStyles.RowTitle, align: new(.5f), wraps: true).Taking(width: card.X - 20);
        Label description = button.transform.AddText(TextStyles.Quiet, align: new(.5f), wraps: true).Taking(width: card.X - 24);
        return button.sceneObject.Add(
            new ColliseumPassiveToChooseItem
            {
                card = button,
                selectedRibbon = button.AddTick(),
                about = button.transform.AddCornerButton("info", "About"),
                signs = signs,
                nameLabel = name.Get<LocalizedText>(),
                description = description,
            }
        );
    }

    /// <summary>
    /// Passed to the view as choosedPassiveItemPrefab, and called by SetChoosedPassives with the
    /// content of the strip for each item that is missing.
    /// </summary>
    private static ChoosedPassiveItem AddPacked(Transform strip)
    {
        PassiveSigns signs = AddSigns(strip, Packed, 24);
        // The row itself is just a layout, so it gets an area of its own on which the player can
        // hold to see the tooltip.
        signs.sceneObject.Add<TouchArea>();
        // The tooltip's lower middle is placed at the upper middle of the item, moved by 6, so
        // that it doesn't cover the sign being held.
        return signs.sceneObject.Add(
            new ChoosedPassiveItem
            {
                signs = signs,
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
                tooltipOffset = new(0, 6),
            }
        );
    }

    /// <summary>
    /// Serves both sizes: 84 with 34 on the cards, 48 with 24 in the strip.
    /// </summary>
    private static PassiveSigns AddSigns(Transform parent, float large, float small)
    {
        Row row = parent.AddRow(2, "Signs");
        (row.growsWide, row.fillsAcross, row.alignment) = (true, false, new(.5f));
        // This is the room of the main icon alone; growsWide, set above, lets the small icons add
        // to the width.
        row.rectangle.sizeDelta = new(large, large);
        return row.sceneObject.Add(
            new PassiveSigns
            {
                mainIcon = AddSign(row.transform, large),
                smallIcon1 = AddSign(row.transform, small),
                smallIcon2 = AddSign(row.transform, small),
            }
        );
    }

    /// <summary>
    /// The Image goes on first, so that it is already there when the portrait is added to the same
    /// object.
    /// </summary>
    private static ColliseumPassivePortrait AddSign(Transform row, float size) =>
        row.AddPlace("Sign", size, size).sceneObject.Add(new Image()).sceneObject.Add<ColliseumPassivePortrait>();
}
