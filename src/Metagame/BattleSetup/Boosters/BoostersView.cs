/*
 * Shows the boosters on offer before a battle and reports what the player presses.
 * BoostersTemplate builds the window with its panels and hands them to BoostersView, whose
 * FillWith gives each panel the info at the same index. A press goes from the button to
 * BoosterPanel.BuyButton and on to the view, which turns the panel into its index and raises
 * OnBuyBooster. Nothing here marks a booster as bought by itself: a listener has to call
 * SetBoosterClaimed with that index.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.Metagame.BattleSetup.Boosters;

public interface IBoostersView
{
    event Action OnStartBattle;
    event Action<int> OnBuyBooster;

    void Open();
    void CloseInstantly();
    void FillWith(IBoosterViewInfo[] boosterInfos);
    void SetBoosterClaimed(int index);
}

public interface IBoostersViewLoader
{
    /// <summary>
    /// The callback has to allow for null in place of a view.
    /// </summary>
    void LoadView(Action<IBoostersView?> loadedCallback);
}

public sealed class BoostersViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IBoostersView>(location, servicesProvider, GameData.Warmode),
        IBoostersViewLoader;

public sealed class BoostersView : Widget, IBoostersView
{
    public event Action? OnStartBattle;
    public event Action<int>? OnBuyBooster;

    /// <summary>
    /// The order matters: a panel's place here is the index that FillWith, SetBoosterClaimed and
    /// OnBuyBooster share.
    /// </summary>
    public required BoosterPanel[] boosters { get; init; }

    public void StartBattle() => OnStartBattle?.Invoke();

    public void FillWith(IBoosterViewInfo[] boosterInfos)
    {
        // Runs over the panels, not the infos: with 4 infos and 6 panels the last two are hidden,
        // while infos beyond the last panel are ignored.
        for (int i = 0; i < boosters.Length; i++)
        {
            boosters[i].sceneObject.active = i < boosterInfos.Length;
            if (i >= boosterInfos.Length)
                continue;
            // SetView must come before SetClaimed, since it sets the button and the locked label
            // afresh and would undo the claimed look.
            boosters[i].SetView(boosterInfos[i]);
            boosters[i].SetClaimed(boosterInfos[i].claimed);
        }
    }

    /// <summary>
    /// The index must be that of an existing panel, or the array access throws.
    /// </summary>
    public void SetBoosterClaimed(int index) => boosters[index].SetClaimed(true);

    public override void Open() => WhenFree(base.Open);

    protected override void Created()
    {
        base.Created();
        // The index is looked up at each press, so the handler needs no loop counter of its own.
        foreach (BoosterPanel booster in boosters)
            booster.OnBuyButton += panel => OnBuyBooster?.Invoke(Array.IndexOf(boosters, panel));
    }
}

/// <summary>The panel of a booster. Holding it shows its description.</summary>
public sealed class BoosterPanel : ElementWithTooltip, IBoosterIconPortrait
{
    private string tooltip = "";

    public event Action<BoosterPanel>? OnBuyButton;

    public required Image icon { get; init; }
    public required LocalizedText header { get; init; }
    public required Button buyButton { get; init; }

    /// <summary>
    /// The label that replaces the button: it says from which level on the booster can be had, or that the player has it.
    /// </summary>
    public required Label lockedLabel { get; init; }
    public required Image claimedGlow { get; init; }
    public required SceneObject claimedRibbon { get; init; }

    protected override string tooltipText => tooltip;

    /// <summary>
    /// Gives null when the icon isn't a T. SpriteBoosterIconResource asks for an Image, and so
    /// reaches the icon without knowing this panel.
    /// </summary>
    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;

    public void SetView(IBoosterViewInfo info)
    {
        // The resource calls back GetIconRenderingComponent to find where its picture goes.
        info.iconResource.ConnectToPortrait(this);
        header.key = $"boosters/{info.nameId}";
        header.SetParameter("VALUE", info.valueString);
        // A negative currency icon means that there is no price to show as a number, so the
        // ready-made text takes its place.
        if (info.priceCurrencyIcon < 0)
            buyButton.Label().ShowInPlaceOfPrice(info.priceString);
        else
            buyButton.Label().ShowPrice(info.priceCurrency, info.price, info.priceCurrencyIcon);
        // Button and header share their visibility, and the locked label has the opposite one. A
        // locked panel thus shows the tooltip's text in place of its name and price.
        buyButton.sceneObject.active = header.sceneObject.active = !info.locked;
        buyButton.sceneObject.tag = info.buyButtonTag;
        lockedLabel.sceneObject.active = info.locked;
        lockedLabel.text = info.tooltip;
        icon.effectAmount = info.locked ? 1 : 0;
        claimedGlow.color = info.glowColor;
        tooltip = info.tooltip;
    }

    /// <summary>
    /// Passing false only hides the glow and the ribbon. The button and the label stay as SetView
    /// left them, so a panel once claimed gets its button back only through SetView.
    /// </summary>
    public void SetClaimed(bool claimed)
    {
        if (claimed)
        {
            buyButton.sceneObject.active = false;
            (lockedLabel.sceneObject.active, lockedLabel.text) = (true, Localization.Loc("boosters/ID_CLAIMED"));
        }
        claimedGlow.sceneObject.active = claimedRibbon.active = claimed;
    }

    public void BuyButton() => OnBuyButton?.Invoke(this);
}

internal sealed class BoostersTemplate : ViewTemplate<BoostersView>
{
    /// <summary>
    /// Six panels in lines of three make two lines. The grid's height below is reckoned for just
    /// two, so it has to change along with these numbers.
    /// </summary>
    private const int Boosters = 6,
        InALine = 3;
    private const float Wide = 238,
        High = 176;

    public override string path => "Metagame/UI/Widgets/BoostersWidget";

    protected override SceneObject Build(Transform? parent)
    {
        // Each panel is counted with a gap of 12, and 76 is added for the rest: 3 * (238 + 12) +
        // 76 = 826.
        KitWindow window = new("BoostersWidget", parent, InALine * (Wide + 12) + 76);
        window.AddTitle("boosters/ID_TITLE");
        window.content.AddText(TextStyles.Message, "boosters/ID_ABOUT", new(.5f), wraps: true);
        // Two lines and the gap between them: 2 * 176 + 12 = 364.
        Grid grid = window.content.AddGrid(new(Wide, High), 12, "Boosters").Taking(height: 2 * High + 12);
        (grid.columns, grid.alignment) = (InALine, new(.5f));
        // Panels 0 to 2 form the upper line and 3 to 5 the lower one, which decides the side on
        // which their tooltips open.
        BoosterPanel[] panels = [.. Enumerable.Range(0, Boosters).Select(i => AddPanel(grid.transform, isLower: i >= InALine))];
        Button go = window.AddButtons().transform.AddButton(ButtonKind.Main, "boosters/ID_START");
        BoostersView view = window.top.Add(
            new BoostersView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                boosters = panels,
            }
        );
        // The button is made before the view exists, so it can be connected only here.
        go.clicked = view.StartBattle;
        window.AddClose(view.Close);
        return window.top;
    }

    private static BoosterPanel AddPanel(Transform grid, bool isLower)
    {
        Image card = grid.AddSurface("window/panel", "Booster");
        card.sceneObject.Add(
            new Column
            {
                margins = new(12, 12),
                gap = 6,
                alignment = new(.5f),
                fillsAcross = false,
            }
        );
        RectTransform place = card.transform.AddPlace("Icon", 64, 52);
        Image glow = place.AddPicture("mark/glow", name: "Glow"),
            icon = place.AddPlace("Picture").sceneObject.Add<Image>();
        glow.rectangle.Pin(new(.5f), Vector2.Zero, new(130));
        icon.rectangle.Pin(new(.5f), Vector2.Zero, new(46));
        // The column's margins take 24 of the card's 238, which leaves 214; a text width of 210
        // fits within that.
        Label header = card
            .transform.AddText(TextStyles.RowTitle, align: new(.5f), wraps: true, name: "Header")
            .Taking(width: Wide - 28, height: 44);
        Label locked = card.transform.AddText(TextStyles.Quiet, align: new(.5f), wraps: true, name: "Locked").Taking(width: Wide - 28);
        Button buy = card.transform.AddButton(ButtonKind.Price, name: "Buy");
        Image ribbon = card.transform.AddIcon("tick").Free();
        ribbon.rectangle.Pin(new(1, 1), new(-8, -8), ribbon.rectangle.sizeDelta);
        BoosterPanel panel = card.sceneObject.Add(
            new BoosterPanel
            {
                icon = icon,
                header = header.Get<LocalizedText>(),
                buyButton = buy,
                lockedLabel = locked,
                claimedGlow = glow,
                claimedRibbon = ribbon.sceneObject,
                // Away from the other line, whose prices it would cover.
                tooltipAlign = new(.5f, isLower ? 0 : 1),
                tooltipPivot = new(.5f, isLower ? 1 : 0),
            }
        );
        // Without this a press would never reach the view, which listens to the panel and not to
        // the button.
        buy.clicked = panel.BuyButton;
        return panel;
    }
}
