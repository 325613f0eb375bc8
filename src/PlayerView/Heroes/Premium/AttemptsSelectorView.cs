/*
 * Offers a hero's level packs as a row of cards and reports which card the player picks. The
 * template builds the window in code and ties each buy button to its card and index. A click then
 * travels from the card's BuyButtonClicked through its OnSelected to the view's
 * OnAttemptsPackSelected. ShowWith fills the cards by position and then asks for the window to
 * open. The index is all that links a click to the content, so a subscriber must look it up in the
 * same list, in the same order, that it gave to ShowWith.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Heroes.Premium;

public interface IHeroPremiumLevelUpAttemptsSelectorView
{
    /// <summary>
    /// Carries the position of the chosen card, counted from 0, which is also the position of its
    /// pack in the content given to ShowWith.
    /// </summary>
    event Action<int>? OnAttemptsPackSelected;
    event Action<IWidget>? OnStartClosing;
    event Action? OnLeft;

    /// <param name="limit">A sentence about the level at which the hero stops learning; empty when that is far away.</param>
    void ShowWith(IReadOnlyList<HeroHeroPremiumLevelUpAttemptsPackContent> content, string limit);
    void Close();
}

public interface IHeroPremiumLevelUpAttemptsSelectorViewLoader
{
    void LoadView(Action<IHeroPremiumLevelUpAttemptsSelectorView?> loadedCallback);
}

public sealed class HeroPremiumLevelUpAttemptsSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroPremiumLevelUpAttemptsSelectorView>(location, servicesProvider, GameData.Metagame),
        IHeroPremiumLevelUpAttemptsSelectorViewLoader;

/// <summary>The window that offers a hero's levels in packs.</summary>
public sealed class HeroPremiumLevelUpAttemptsSelectorView : Widget, IHeroPremiumLevelUpAttemptsSelectorView
{
    public event Action<int>? OnAttemptsPackSelected;

    public required HeroPremiumLevelUpAttemptsPackItem[] packItems { get; init; }
    public required Label limitNote { get; init; }

    /// <summary>
    /// Everything is filled in before Open is handed over, so the window already holds the new
    /// packs when it opens. An empty limit switches the note's scene object off.
    /// </summary>
    public void ShowWith(IReadOnlyList<HeroHeroPremiumLevelUpAttemptsPackContent> content, string limit)
    {
        (limitNote.text, limitNote.sceneObject.active) = (limit, limit.Length > 0);
        // The cards set the length of the loop, so content needs at least as many entries as there
        // are cards: with three cards, a list of two fails at index 2, and a fourth entry would
        // not be shown.
        for (int i = 0; i < packItems.Length; i++)
            packItems[i].FillWith(content[i]);
        WhenFree(Open);
    }

    protected override void Created()
    {
        base.Created();
        // The lambda reads OnAttemptsPackSelected at the moment of the click, so subscribers that
        // join after the view was created are reached too.
        foreach (HeroPremiumLevelUpAttemptsPackItem item in packItems)
            item.OnSelected += index => OnAttemptsPackSelected?.Invoke(index);
    }
}

public sealed class HeroPremiumLevelUpAttemptsPackItem : ComponentUnderProfiler
{
    public event Action<int>? OnSelected;

    public required Label attemptsAmount { get; init; }
    public required LocalizedText packTitle { get; init; }
    public required Label reach { get; init; }
    public required Image priceCurrencyIcon { get; init; }
    public required Label packPrice { get; init; }

    public void FillWith(HeroHeroPremiumLevelUpAttemptsPackContent content)
    {
        attemptsAmount.text = "+" + content.attemptsTotal;
        packTitle.key = content.titleTerm;
        reach.text = content.reach;
        priceCurrencyIcon.sprite = content.priceCurrencySprite;
        packPrice.ShowPrice(content.priceCurrency, content.packPrice);
    }

    /// <summary>
    /// The card doesn't know its own place in the row; the index comes from the button's handler,
    /// which the template sets.
    /// </summary>
    public void BuyButtonClicked(int packIndex) => OnSelected?.Invoke(packIndex);
}

internal sealed class HeroPremiumLevelUpAttemptsSelectorTemplate : ViewTemplate<HeroPremiumLevelUpAttemptsSelectorView>
{
    /// <summary>
    /// Sets how many cards are built, and with that the fewest entries that ShowWith accepts. The
    /// indices run from 0 to Cards - 1.
    /// </summary>
    public const int Cards = 3;

    private const float High = 260;

    public override string path => "Metagame/UI/Dialogs/HeroPremiumLevelUpAttemptsSelectorView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HeroPremiumLevelUpAttemptsSelectorView", parent, 560);
        window.AddTitle("default/ID_HERO_LEVEL_UP");
        Row row = window.content.AddRow(16, "Packs");
        row.rectangle.sizeDelta = new(100, High);
        // Added to the content after the row, so it comes after the packs in child order even
        // though the cards themselves are built later, inside the row.
        Label limit = window.content.AddText(TextStyles.Body, align: new(.5f), wraps: true, name: "Limit");
        HeroPremiumLevelUpAttemptsSelectorView view = window.top.Add(
            new HeroPremiumLevelUpAttemptsSelectorView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                limitNote = limit,
                packItems = [.. Enumerable.Range(0, Cards).Select(i => AddPack(row.transform, i))],
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    private static HeroPremiumLevelUpAttemptsPackItem AddPack(Transform parent, int index)
    {
        Image panel = parent.AddSurface("window/panel", "Pack");
        panel.rectangle.sizeDelta = new(198, High);
        panel.sceneObject.Add(
            new Column
            {
                margins = new(14, 16),
                gap = 8,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        Image shield = panel.transform.AddPicture("mark/level/big", name: "Levels");
        Label amount = shield.transform.AddText(TextStyles.WindowTitle, align: new(.5f));
        amount.rectangle.Stretch(6, 12, 6, 4);
        Label title = panel.transform.AddText(TextStyles.RowTitle, align: new(.5f));
        Label reach = panel.transform.AddText(TextStyles.Quiet, align: new(.5f));
        Button buy = panel.transform.AddButton(ButtonKind.Price);
        Label price = buy.Label();
        Image icon = buy.transform.AddIcon("gold", name: "Currency");
        // The icon is created after the price label, so it has to be moved to come before it among
        // the button's children.
        icon.transform.SetAsFirstSibling();
        HeroPremiumLevelUpAttemptsPackItem item = panel.sceneObject.Add(
            new HeroPremiumLevelUpAttemptsPackItem
            {
                attemptsAmount = amount,
                packTitle = title.Get<LocalizedText>(),
                reach = reach,
                priceCurrencyIcon = icon,
                packPrice = price,
            }
        );
        // Set last because the handler needs the finished item. Each call of AddPack captures its
        // own index, so the second card reports 1.
        buy.clicked = () => item.BuyButtonClicked(index);
        return item;
    }
}
