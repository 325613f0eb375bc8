/*
 * Shows the offered mercenaries as cards and reports what the player does with them. The template
 * builds the window and its cards, and the loader adds the info widget that the view can't get by
 * itself. FillWith spreads the offer over the fixed cards. A click marks a card, and the view then
 * clears the others, so that at most one remains chosen. The pick leaves the window only with the
 * OK button, while rerolls and hero details are passed on at once.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Warmode.Mercenaries;

public interface IMercenariesSelectorView
{
    event Action OnReroll;
    event Action<string> OnMercenarySelected;
    event Action<string> OnShowHeroInfo;

    void Open();
    void FillWith(MercenariesSelectorInfo info);
}

public interface IMercenariesSelectorViewLoader
{
    void LoadView(Action<IMercenariesSelectorView?> loadedCallback);
}

public sealed class MercenariesSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IMercenariesSelectorView>(location, servicesProvider, GameData.Warmode),
        IMercenariesSelectorViewLoader
{
    protected override void Prepare(IMercenariesSelectorView view)
    {
        // The interface has no place for the widget, so only the concrete window receives it.
        if (view is MercenariesSelectorView window)
            window.SetInfoWidget(servicesProvider.Require<IInfoWidget>());
    }
}

/// <summary>The window with up to three mercenaries on offer, one of whom is marked.</summary>
public sealed class MercenariesSelectorView : Widget, IMercenariesSelectorView
{
    /// <summary>
    /// Stays null until the loader sets it, and until then the info button does nothing.
    /// </summary>
    private IInfoWidget? infoWidget;

    public event Action? OnReroll;
    public event Action<string>? OnMercenarySelected;
    public event Action<string>? OnShowHeroInfo;

    public required MercenaryItem[] items { get; init; }
    public required Button rerollButton { get; init; }

    public void SetInfoWidget(IInfoWidget? widget) => infoWidget = widget;

    public void FillWith(MercenariesSelectorInfo info)
    {
        for (int i = 0; i < items.Length; i++)
        {
            // Cards beyond the offer are hidden: with two heroes, the third card disappears.
            // Heroes beyond the number of cards would not be shown.
            items[i].sceneObject.active = i < info.heroes.Count;
            if (i < info.heroes.Count)
                items[i].FillWith(info.heroes[i]);
        }
        rerollButton.Label().ShowPrice(info.rerollPriceCurrency, info.rerollPrice, info.rerollPriceCurrencyIconIndex);
        rerollButton.sceneObject.active = info.rerollAvailable;
    }

    public override void Open() => WhenFree(base.Open);

    public void OkButtonClicked()
    {
        // The window closes before the pick is reported, so a listener that opens another window
        // doesn't find this one still open in its way. With no card chosen it just closes.
        Close();
        // A hidden card isn't refilled and can keep its tick from an earlier offer, so being
        // visible is checked as well as being selected.
        if (Array.Find(items, item => item.sceneObject.active && item.selected) is { } chosen)
            OnMercenarySelected?.Invoke(chosen.heroId);
    }

    /// <summary>
    /// The window stays open, and the new offer arrives through FillWith once it has been paid for.
    /// </summary>
    public void RerollButtonClicked() => OnReroll?.Invoke();

    public void InfoButtonClicked() =>
        infoWidget?.ShowWithTextId("default/ID_MERCENARIES_INFO_HEADER", "default/ID_MERCENARIES_INFO_DESCRIPTION");

    protected override void Created()
    {
        base.Created();
        foreach (MercenaryItem item in items)
        {
            item.OnSelected += ItemSelected;
            // The lambda looks up OnShowHeroInfo at the click, so it also reaches listeners who
            // subscribe after this method has run.
            item.OnShowInfo += id => OnShowHeroInfo?.Invoke(id);
        }
    }

    /// <summary>
    /// The clicked card has already marked itself. Deselect raises no event, so clearing the others
    /// can't lead back here.
    /// </summary>
    private void ItemSelected(MercenaryItem chosen)
    {
        foreach (MercenaryItem item in items)
            if (item != chosen)
                item.Deselect();
    }
}

public sealed class MercenaryItem : ComponentUnderProfiler
{
    public event Action<MercenaryItem>? OnSelected;
    public event Action<string>? OnShowInfo;

    public required Button card { get; init; }
    public required ImageMiniAvatarView avatar { get; init; }
    public required LocalizedText heroName { get; init; }
    public required SceneObject selection { get; init; }
    public string heroId { get; private set; } = "";
    /// <summary>
    /// The tick's visibility is the only record of the choice, so changing the selection object
    /// directly changes the answer too.
    /// </summary>
    public bool selected => selection.active;

    public void FillWith(MercenaryHeroInfo hero)
    {
        heroId = hero.heroId;
        hero.avatar.ConnectToPortrait(avatar);
        heroName.key = hero.heroNameLocalizationId;
        Mark(hero.heroHired);
    }

    /// <summary>
    /// Marks first and tells the window afterwards. A second click on a chosen card leaves it
    /// chosen, so a click can't undo the choice.
    /// </summary>
    public void Clicked()
    {
        Mark(true);
        OnSelected?.Invoke(this);
    }

    public void InfoButtonClicked() => OnShowInfo?.Invoke(heroId);

    public void Deselect() => Mark(false);

    /// <summary>
    /// The tick and the card's look change together here, which keeps what is seen equal to what
    /// selected returns.
    /// </summary>
    private void Mark(bool chosen)
    {
        selection.active = chosen;
        card.ShowChosen(chosen);
    }
}

internal sealed class MercenariesSelectorTemplate : ViewTemplate<MercenariesSelectorView>
{
    /// <summary>
    /// Must be no smaller than the number that MercenariesSelectionSet offers, which is also three,
    /// or some heroes would have no card.
    /// </summary>
    private const int Offered = 3;
    /// <summary>
    /// Three cards of 168 with two gaps of 14 take 532, which fits the window's 640. A wider card
    /// or a fourth one needs this sum done again.
    /// </summary>
    private const float Card = 168;

    public override string path => "Metagame/UI/Dialogs/MercenariesSelectorView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("MercenariesSelectorView", parent, 640);
        window.AddTitle("default/ID_MERCENARIES_INFO_HEADER");
        window.content.AddText(TextStyles.Message, "default/ID_MERCENARIES_CHOOSE", new(.5f), wraps: true);
        Row offer = window.content.AddRow(14, "Offer").Taking(height: 176);
        MercenaryItem[] items = [.. Enumerable.Range(0, Offered).Select(_ => AddItem(offer.transform))];
        Row buttons = window.AddButtons();
        Button info = buttons
            .transform.AddIconButton("button/square", "question", name: "About")
            .Taking(KitButtons.Height, KitButtons.Height);
        Button others = buttons.transform.AddButton(ButtonKind.Price, "default/ID_MERCENARIES_OTHERS", name: "Others"),
            choose = buttons.transform.AddButton(ButtonKind.Main, "default/ID_MERCENARIES_TAKE");
        // The view comes after its cards and buttons because they are required when it is created.
        // The buttons' actions are set only afterwards, since they are methods of the view.
        MercenariesSelectorView view = window.top.Add(
            new MercenariesSelectorView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                items = items,
                rerollButton = others,
            }
        );
        (info.clicked, others.clicked, choose.clicked) = (view.InfoButtonClicked, view.RerollButtonClicked, view.OkButtonClicked);
        window.AddClose(view.Close);
        return window.top;
    }

    private static MercenaryItem AddItem(Transform offer)
    {
        Button card = offer.AddCard(name: "Mercenary").Taking(Card, 172);
        Column column = card.sceneObject.Get<Column>();
        column.margins = new(10, 12);
        column.gap = 10;
        column.growsHigh = false;
        column.alignment = new(.5f);
        column.fillsAcross = false;
        ImageMiniAvatarView face = card.transform.AddDefender("Face", hasTitle: false);
        // The portrait lets the pointer through, so a click on the face reaches the card beneath
        // it.
        face.sceneObject.Get<Image>().blocksPointer = false;
        // The width is 148: the card's 168 less twice the column's margin of 10. Long names wrap
        // inside it.
        Label name = card.transform.AddText(TextStyles.RowTitle, align: new(.5f), wraps: true).Taking(width: Card - 20);
        Image tick = card.transform.AddIcon("tick").Free();
        tick.rectangle.Pin(new(0, 1), new(6, -6), tick.rectangle.sizeDelta);
        Button about = card.transform.AddCornerButton("info", "About");
        MercenaryItem item = card.sceneObject.Add(
            new MercenaryItem
            {
                card = card,
                avatar = face,
                heroName = name.Get<LocalizedText>(),
                selection = tick.sceneObject,
            }
        );
        (card.clicked, about.clicked) = (item.Clicked, item.InfoButtonClicked);
        return item;
    }
}
