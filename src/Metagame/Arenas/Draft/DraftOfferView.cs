using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>
/// A window with three cards, of which the player takes one. He can't close it otherwise: without a choice the run would stand still.
/// </summary>
public abstract class DraftOfferView : Widget
{
    private string selectedId = "";

    public event Action? OnHeaderInfoButtonClicked;
    public event Action? OnResetButtonClicked;

    /// <summary>Raised with the id of what is on the card about which the player asks.</summary>
    public event Action<string>? OnOfferInfoButtonClicked;

    /// <summary>Raised with the id of what is on the chosen card.</summary>
    public event Action<string>? OnOkButtonClicked;

    public required OfferCard[] offer { get; init; }
    public required Button okButton { get; init; }
    public required Button resetButton { get; init; }
    public required ResourcePanel[] resourcePanels { get; init; }

    /// <summary>The key of the text for a player who wants to go on without a choice.</summary>
    protected abstract string nothingChosenId { get; }

    public void SetResourceAmount(string currencyId, int amount, CurrencyChangedAnimation changedAnimation) =>
        Array.Find(resourcePanels, panel => panel.currencyId == currencyId)?.SetAmount(amount, changedAnimation);

    public void SetResetButtonInfo(ColliseumResetInfo info, bool canReset)
    {
        resetButton.Label().ShowPrice(info.currency, info.price, info.iconIndex);
        resetButton.interactable = canReset;
    }

    public void Select(string id)
    {
        selectedId = id;
        foreach (OfferCard card in offer)
            card.SetSelected(card.id == id);
        okButton.interactable = id.Length > 0;
        okButton.offReason = new(Localization.Loc("arena/ID_CHOOSE"), Localization.Loc(nothingChosenId));
    }

    public void ResetButtonClicked() => OnResetButtonClicked?.Invoke();

    public void HeaderInfoButtonClicked() => OnHeaderInfoButtonClicked?.Invoke();

    // A second press while the window closes doesn't count.
    public void OkButtonClicked()
    {
        if (selectedId is not { Length: > 0 } chosen)
            return;
        Select("");
        OnOkButtonClicked?.Invoke(chosen);
    }

    protected override void Created()
    {
        base.Created();
        foreach (OfferCard card in offer)
            (card.card.clicked, card.about.clicked) = (() => Select(card.id), () => OnOfferInfoButtonClicked?.Invoke(card.id));
    }
}

/// <summary>The card of a hero or a passive on offer.</summary>
public class OfferCard : ComponentUnderProfiler
{
    public required Button card { get; init; }
    public required SceneObject selectedRibbon { get; init; }

    /// <summary>Opens the full description.</summary>
    public required Button about { get; init; }
    public string id { get; protected set; } = "";

    public void SetSelected(bool selected)
    {
        selectedRibbon.active = selected;
        card.ShowChosen(selected);
    }
}

/// <summary>Builds the parts that both windows of a draft share.</summary>
internal static class DraftOfferParts
{
    public static Button AddOfferCard(this Transform offer, Vector2 size)
    {
        Button card = offer.AddCard(name: "Offer").Taking(size.X, size.Y);
        Column column = card.sceneObject.Get<Column>();
        column.margins = new(10, 12);
        column.gap = 8;
        column.growsHigh = false;
        column.alignment = new(.5f);
        column.fillsAcross = false;
        return card;
    }

    public static SceneObject AddTick(this Button card)
    {
        Image tick = card.transform.AddIcon("tick", "/large").Free();
        tick.rectangle.Pin(new(0, 1), new(6, -6), tick.rectangle.sizeDelta);
        return tick.sceneObject;
    }

    public static (Button About, Button Reset, Button Ok) AddOfferButtons(this KitWindow window)
    {
        Transform buttons = window.AddButtons().transform;
        return (
            buttons
                .AddIconButton("button/square", "question", name: "About")
                .Called("arena/ID_ABOUT_EVENT")
                .Taking(KitButtons.Height, KitButtons.Height),
            buttons.AddButton(ButtonKind.Price, "arena/ID_REROLL", name: "Reset"),
            buttons.AddButton(ButtonKind.Main, "arena/ID_CHOOSE")
        );
    }

    public static void Listen(this DraftOfferView view, Button about) =>
        (about.clicked, view.resetButton.clicked, view.okButton.clicked) = (
            view.HeaderInfoButtonClicked,
            view.ResetButtonClicked,
            view.OkButtonClicked
        );
}
