/*
 * Lets the player pick a mercenary in a window and passes the pick to whoever asked. Show checks
 * that there is an offer, then has the view filled from the model and opened. The view's events go
 * back to the model for rerolls and hero details, and to the selector for the pick. After a paid
 * reroll the model raises OnMercenariesChanged, which refills the open view and is also what
 * analytics counts.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Warmode.Mercenaries;

public sealed class MercenariesSelector(
    IMercenariesSelectorModel model,
    IMercenariesSelectorViewLoader viewLoader,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IMercenariesSelector
{
    private readonly KeptView<IMercenariesSelectorView> window = new(viewLoader.LoadView);
    /// <summary>
    /// The callback of the latest Show that hasn't been answered yet, or null. A new opening
    /// replaces it, so an earlier caller whose window was closed without a pick isn't called.
    /// </summary>
    private MercenarySelectedDelegate? resultCallback;

    public void Show(string selectedMercenaryId, MercenarySelectedDelegate selectedCallback)
    {
        // With nobody to offer, the player gets a message and the caller's callback is not called.
        if (!model.hasMercenaries)
        {
            messageDialog.ShowMessageId("default/ID_NO_MERCENARIES_AT_ACTIVE_MAP", closedCallback: null);
            return;
        }
        window.Use(Open, Connect);

        void Open(IMercenariesSelectorView opened)
        {
            resultCallback = selectedCallback;
            opened.FillWith(model.GetMercenariesInfo(selectedMercenaryId));
            opened.Open();
        }
    }

    /// <summary>
    /// The subscriptions are kept apart from Open, since adding them at each opening would pile up
    /// handlers and make one click reroll several times.
    /// </summary>
    private void Connect(IMercenariesSelectorView loaded)
    {
        loaded.OnReroll += model.Reroll;
        loaded.OnMercenarySelected += MercenarySelected;
        loaded.OnShowHeroInfo += model.ShowHeroInfo;
        model.OnMercenariesChanged += () =>
        {
            UIManager.main.audioPlayer?.PlaySound("change_quest");
            // The empty id makes the model mark the first hero of the new offer, because the
            // earlier pick may no longer be among them.
            loaded.FillWith(model.GetMercenariesInfo(""));
        };
    }

    private void MercenarySelected(string heroId)
    {
        // The field is cleared before the call, so one Show gives at most one answer, and a
        // callback that calls Show again doesn't lose its new callback.
        MercenarySelectedDelegate? callback = resultCallback;
        resultCallback = null;
        callback?.Invoke(heroId);
    }
}

public delegate void MercenariesSelectionSetChangedDelegate();

public interface IMercenariesSelectorModel
{
    event MercenariesSelectionSetChangedDelegate OnMercenariesChanged;

    bool hasMercenaries { get; }

    /// <param name="selectedMercenaryId">Empty for nobody yet: then the first is proposed.</param>
    MercenariesSelectorInfo GetMercenariesInfo(string selectedMercenaryId);

    /// <summary>Puts other mercenaries on offer once the player has paid.</summary>
    void Reroll();
    void ShowHeroInfo(string heroId);
}

/// <param name="rerollPriceCurrencyIconIndex">The number of the currency's icon among the pictures in texts.</param>
public sealed record MercenariesSelectorInfo(
    IReadOnlyList<MercenaryHeroInfo> heroes,
    int rerollPrice,
    int rerollPriceCurrencyIconIndex,
    string rerollPriceCurrency,
    bool rerollAvailable
);

/// <param name="heroHired">Whether this mercenary is the marked one.</param>
public sealed record MercenaryHeroInfo(string heroId, IHeroResource avatar, string heroNameLocalizationId, bool heroHired);

/// <param name="rerollPrice">The price of other mercenaries, with the number of its currency's picture.</param>
/// <param name="healthProvider">Gives the mercenaries' health: they come unhurt.</param>
public sealed class MercenariesSelectorModel(
    IMercenariesSelectionSet mercenariesSet,
    IHeroesRepository heroesRepository,
    (int Amount, int Icon, string Currency) rerollPrice,
    IHeroInfoDisplay heroInfoDisplay,
    IHeroesHealthProvider healthProvider
) : ObjectUnderProfiler, IMercenariesSelectorModel
{
    public event MercenariesSelectionSetChangedDelegate? OnMercenariesChanged;

    public bool hasMercenaries => !mercenariesSet.empty;

    public MercenariesSelectorInfo GetMercenariesInfo(string selectedMercenaryId)
    {
        // Ids for which the repository has no hero are dropped by OfType, so the list can be
        // shorter than heroIds.
        IHero[] heroes = [.. mercenariesSet.heroIds.Select(heroesRepository.GetHeroBy).OfType<IHero>()];
        // A given id is used as it is, and marks nobody if that hero isn't on offer. Without one,
        // the first hero is marked, so offers A, B, C come with A marked.
        string marked = selectedMercenaryId.Length > 0 ? selectedMercenaryId : heroes.FirstOrDefault()?.id ?? "";
        return new(
            [.. heroes.Select(hero => new MercenaryHeroInfo(hero.id, hero.miniAvatarResource, hero.nameId, hero.id == marked))],
            rerollPrice.Amount,
            rerollPrice.Icon,
            rerollPrice.Currency,
            mercenariesSet.rerollAvailable
        );
    }

    /// <summary>
    /// The set calls back only after a successful payment, so a refused or failed one raises no
    /// event and leaves the window unchanged.
    /// </summary>
    public void Reroll() => mercenariesSet.GenerateNewHeroes(() => OnMercenariesChanged?.Invoke());

    public void ShowHeroInfo(string heroId)
    {
        // An id without a hero opens nothing.
        if (heroesRepository.GetHeroBy(heroId) is { } hero)
            heroInfoDisplay.ShowFullInfo(new(hero, healthProvider, heroIsMercenary: true));
    }
}

public sealed class MercenariesSetRerolledAnalyticsEvent : ListeningObject
{
    public MercenariesSetRerolledAnalyticsEvent(IMercenariesSelectorModel mercenariesSelector, IAnalyticsTracker analyticsTracker)
    {
        // The model raises this event after a paid reroll only, so the first offer and later
        // openings of the window aren't counted.
        Listen(() => mercenariesSelector.OnMercenariesChanged += Track, () => mercenariesSelector.OnMercenariesChanged -= Track);

        void Track() => analyticsTracker.TrackEvent("MercenariesSetRerolled", new Dictionary<string, object>());
    }
}
