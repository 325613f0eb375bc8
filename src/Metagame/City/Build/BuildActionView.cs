/*
 * Shows the houses on offer as a strip of cards and reports what the player touches. The caller
 * passes ready-made offers to Show; the view hands one to each card, and each card fills its
 * texts, picture and price from it. Clicks go the other way, from the card through the view's
 * events to the listener, with the house that the card shows at that moment. Cards and their
 * currency items are kept and reused, so each Show has to set or hide whatever an earlier one may
 * have left.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.City.Build;

/// <param name="buildTime">How long the builders will take.</param>
/// <param name="priceIcons">The icons of the price's currencies, in its order.</param>
/// <param name="obstacle">What has to come before the house; null when it can be built.</param>
public sealed record BuildingOffer(
    ICityBuilding building,
    ICityBuildingPortraitResource portrait,
    string name,
    string buildTime,
    IReadOnlyList<Sprite?> priceIcons,
    bool showsPrice,
    string? obstacle
);

public interface IBuildActionView
{
    event Action<ICityBuilding> OnBuildingSelected;
    event Action<ICityBuilding> OnBuildingInfoRequired;
    event Action OnDisappeared;

    /// <param name="levelNote">What the city's level is and what raises it; null where no house asks for more.</param>
    void Show(IEnumerable<BuildingOffer> offers, string? levelNote);
    void Open();
    void Close();
    void ShowWarning(string text);
    void ShowBuildingDescription(string header, string text);
}

public sealed class BuildActionView : Widget, IBuildActionView
{
    /// <summary>
    /// Grows when there are more offers than cards and never shrinks. The card at index i shows the
    /// offer at index i, and those beyond the last offer are inactive.
    /// </summary>
    private readonly List<BuildingPanel> panels = [];

    public event Action<ICityBuilding>? OnBuildingSelected;
    public event Action<ICityBuilding>? OnBuildingInfoRequired;
    public event Action? OnDisappeared;

    public required CustomScrollRect scrollRect { get; init; }
    public required SceneObject noBuildingsWarning { get; init; }
    public required Label levelLabel { get; init; }
    public required Func<Transform, BuildingPanel> panelTemplate { get; init; }
    public IMessageDialog? messageDialog { private get; set; }
    public IInfoWidget? infoWidget { private get; set; }

    /// <summary>
    /// Enumerates the offers once, so a lazy sequence will do. With 5 cards from before and 3
    /// offers, cards 0 to 2 are filled again and cards 3 and 4 are hidden; with 6 offers one card
    /// is added.
    /// </summary>
    public void Show(IEnumerable<BuildingOffer> offers, string? levelNote)
    {
        levelLabel.text = levelNote ?? "";
        levelLabel.sceneObject.active = levelNote is not null;
        int shown = 0;
        foreach (BuildingOffer offer in offers)
        {
            if (shown == panels.Count)
                panels.Add(Add());
            panels[shown++].Show(offer);
        }
        for (int i = shown; i < panels.Count; i++)
            panels[i].sceneObject.active = false;
        noBuildingsWarning.active = shown == 0;
        // The strip may have been scrolled when it last showed other houses, so it goes back to
        // its start.
        scrollRect.horizontalNormalizedPosition = 0;
    }

    public void ShowWarning(string text) => messageDialog?.ShowMessage(text, null);

    public void ShowBuildingDescription(string header, string text) => infoWidget?.ShowWithText(header, text);

    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        OnDisappeared?.Invoke();
    }

    protected override void Destroyed()
    {
        CloseInstantly();
        base.Destroyed();
    }

    /// <summary>
    /// The events are joined here, once for each card. Doing it in Show would add another handler
    /// at each reuse, and one click would then be reported several times.
    /// </summary>
    private BuildingPanel Add()
    {
        BuildingPanel panel = panelTemplate(scrollRect.content);
        panel.OnClicked += building => OnBuildingSelected?.Invoke(building);
        panel.OnInfoRequired += building => OnBuildingInfoRequired?.Invoke(building);
        return panel;
    }
}

/// <summary>The card of a house, with its picture after the upgrade.</summary>
public sealed class BuildingPanel : Component, ICityBuildingPortrait
{
    /// <summary>
    /// Heights of the obstacle's text: it moves down to 16 when no price is shown beneath it.
    /// </summary>
    private const float AbovePrice = 44,
        InPlaceOfPrice = 16;

    private readonly List<CurrencyItem> currencies = [];
    /// <summary>
    /// Replaced by each Show, and null before the first, so a card has to be shown before it can be
    /// clicked.
    /// </summary>
    private ICityBuilding? building;

    public event Action<ICityBuilding>? OnClicked;
    public event Action<ICityBuilding>? OnInfoRequired;

    public required Image buildingImage { get; init; }
    public required Label loadingLabel { get; init; }
    public required Label buildingName { get; init; }
    public required Func<CurrencyItem> currencyTemplate { get; init; }
    public required Label obstacleLabel { get; init; }
    public required SceneObject padlock { get; init; }
    public required Label buildTime { get; init; }
    public required SceneObject pricePanel { get; init; }

    public void Show(BuildingOffer offer)
    {
        building = offer.building;
        // Lessons find the panel by the house's name and tag.
        sceneObject.name = building.name;
        // A house tagged "X" gives "ButtonX". An empty tag clears the one that a reused card had
        // from another house.
        sceneObject.tag = building.tag.Length > 0 ? "Button" + building.tag : "";
        sceneObject.active = true;
        // Puts up the loading label and then, if the sprite has already arrived, replaces it at
        // once. Otherwise the resource sets the sprite on this card when loading ends.
        offer.portrait.ConnectToPortrait(this);
        buildingImage.effectAmount = offer.obstacle is null ? 0 : 1;
        buildingName.text = offer.name;
        obstacleLabel.text = offer.obstacle ?? "";
        obstacleLabel.sceneObject.active = padlock.active = offer.obstacle is not null;
        buildTime.text = offer.buildTime;
        // The parent is the whole row, with its icon. It is hidden for a blocked house, whose
        // padlock takes the same place, and for one that is built in no time.
        buildTime.transform.parent!.sceneObject.active = offer.obstacle is null && building.constructionDuration > 0;
        IBill price = building.nextGradeLevelUnlockPrice;
        string[] names = [.. price.currenciesNames];
        pricePanel.active = offer.showsPrice && names.Length > 0;
        obstacleLabel.rectangle.anchoredPosition = new(0, pricePanel.active ? AbovePrice : InPlaceOfPrice);
        // Items are only added. A card that has shown three currencies and now needs one keeps
        // three and hides two in the loop below.
        while (currencies.Count < names.Length)
            currencies.Add(currencyTemplate());
        for (int i = 0; i < currencies.Count; i++)
        {
            currencies[i].sceneObject.active = i < names.Length;
            if (i >= names.Length)
                continue;
            // The icons have to follow the order of currenciesNames, since one index serves both
            // lists. A shorter icon list would throw here.
            currencies[i].icon.sprite = offer.priceIcons[i];
            currencies[i].amount.ShowPrice(names[i], price.GetCurrencyAmount(names[i]));
        }
    }

    public Image GetRenderingComponent() => buildingImage;

    public SceneObject GetLoadingComponent() => loadingLabel.sceneObject;

    public void Click() => OnClicked?.Invoke(building!);

    public void AskInfo() => OnInfoRequired?.Invoke(building!);
}
