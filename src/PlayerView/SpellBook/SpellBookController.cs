/*
 * Connects the spell book's window, its model and the dialog for a single spell. Show loads the
 * window if needed; Listen subscribes to the window and the dialog, and Open fills and opens it. A
 * click then goes to Choose, which casts in a battle and otherwise shows the dialog. The dialog's
 * requests come back through Unlock and Upgrade, which let the model take the payment and then
 * redraw the window. The InitWith methods supply collaborators and data, and Release undoes the
 * subscriptions and ends the controller's use.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Player.City;
using Viruzurive.Player.Statistics;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Controls the window of the spell book.</summary>
public interface ISpellBookController
{
    event Action OnOpen;

    /// <summary>Raised when a spell may have been unlocked or upgraded.</summary>
    event Action OnChanged;

    /// <param name="spellType">The tab; NORMAL keeps the one that is open.</param>
    void Show(SpellSrc.SpellType spellType);
    void Close();
    ISpellBookController InitWith(ISpellBookSpellModel[] spells);
    ISpellBookController InitWith(ISpellBookOwnerModel ownerModel);
    bool IsAvailableInBattle();
    int GetSpellbookActivities();

    /// <summary>Opens the book, or tells what the city needs before.</summary>
    void TryToShow(SpellSrc.SpellType spellType);
    void TryToShow(string buildingName);
}

/// <summary>
/// Controls the spell book in the city, on the map and in battles. In a battle, a click casts the spell; elsewhere, it opens the dialog in
/// which the spell is unlocked or upgraded.
/// </summary>
public sealed class SpellBookController(ISpellBookViewLoader viewLoader, ISpellBookModel model)
    : ObjectUnderProfiler,
        ISpellBookController,
        IReleasable
{
    private readonly KeptView<ISpellBookView> window = new(viewLoader.LoadView);
    /// <summary>
    /// Must be set before the window is loaded, because Listen subscribes to its events only then.
    /// </summary>
    private ISpellBookInfoController? spellInfo;
    private IMessageDialog? messageDialog;
    private ICityBuildingStructure? buildingStructure;
    private IAudioPlayer? audioPlayer;
    private ISpellBookStatistics? statistics;
    private IAnalyticsTracker? analyticsTracker;
    private bool isReleased;

    public event Action? OnOpen;
    public event Action? OnChanged;

    public SpellBookController InitWith(ISpellBookInfoController? spellInfo) => With(() => this.spellInfo = spellInfo);

    public SpellBookController InitWith(IMessageDialog? messageDialog) => With(() => this.messageDialog = messageDialog);

    public SpellBookController InitWith(ICityBuildingStructure? buildingStructure) =>
        With(() => this.buildingStructure = buildingStructure);

    public SpellBookController InitWith(IAudioPlayer? audioPlayer) => With(() => this.audioPlayer = audioPlayer);

    public SpellBookController InitWith(ISpellBookStatistics? statistics) => With(() => this.statistics = statistics);

    public SpellBookController InitWith(IAnalyticsTracker? analyticsTracker) => With(() => this.analyticsTracker = analyticsTracker);

    /// <summary>
    /// The spells and the owner are kept by the model, not here. An open window shows them at its
    /// next refresh.
    /// </summary>
    public ISpellBookController InitWith(ISpellBookSpellModel[] spells) => With(() => model.InitWith(spells));

    public ISpellBookController InitWith(ISpellBookOwnerModel ownerModel) => With(() => model.InitWith(ownerModel));

    public void Show(SpellSrc.SpellType spellType) =>
        window.Use(
            shown =>
            {
                // The window arrives through a callback, which may come after Release. It must not
                // be opened then.
                if (!isReleased)
                    Open(shown, spellType);
            },
            Listen
        );

    public void TryToShow(SpellSrc.SpellType spellType)
    {
        OrderedDictionary<string, int> missing = model.IsSpellbookRequirementsMet();
        if (missing.Count == 0)
        {
            // The names are copied first, because giving a spell its first level takes it out of
            // the free, locked spells that are being listed.
            foreach (string free in model.GetFreeSpells().ToArray())
                model.SetSpellLevel(free, 1);
            Show(spellType);
            return;
        }
        // Each missing building adds a line with the name of the grade it needs. Two missing
        // buildings give a message of three lines, the heading included.
        IEnumerable<string> lines = missing.Select(needed =>
            Localization.Loc("city/" + buildingStructure?.GetBuildingBy(needed.Key)?.GetGradeLocalizationId(needed.Value))
        );
        messageDialog?.ShowMessage(string.Join("<br>", lines.Prepend(Localization.Loc("spellbook/sb_spellbook_unlock"))), null);
    }

    public void TryToShow(string buildingName)
    {
        // Upper and lower case don't matter: "Fire" opens the fire tab. Other names do nothing.
        SpellSrc.SpellType? tab = buildingName.ToLowerInvariant() switch
        {
            "fire" => SpellSrc.SpellType.BOOK_FIRE,
            "water" => SpellSrc.SpellType.BOOK_WATER,
            "air" => SpellSrc.SpellType.BOOK_AIR,
            "earth" => SpellSrc.SpellType.BOOK_EARTH,
            _ => null,
        };
        if (tab is { } element)
            TryToShow(element);
    }

    public void Close() => window.view?.Close();

    public bool IsAvailableInBattle() => model.IsAnySpellAvailable();

    public int GetSpellbookActivities() => model.GetSpellbookActivities();

    /// <summary>
    /// The handlers are removed while the window and the dialog can still be reached, so Forget and
    /// the clearing of the field come last. The flag is set first, to stop a window that is still
    /// loading from being opened.
    /// </summary>
    public void Release()
    {
        isReleased = true;
        if (window.view is { } view)
        {
            view.OnDestroyed -= TellChange;
            view.OnSpellClick -= Choose;
            view.OnTabClick -= view.SetFilter;
            view.OnUpdate -= Follow;
        }
        if (spellInfo is not null)
        {
            spellInfo.OnUpgrade -= Upgrade;
            spellInfo.OnUnock -= Unlock;
        }
        window.Forget();
        spellInfo = null;
    }

    private void Listen(ISpellBookView loaded)
    {
        loaded.OnDestroyed += TellChange;
        loaded.OnSpellClick += Choose;
        loaded.OnTabClick += loaded.SetFilter;
        loaded.OnUpdate += Follow;
        // The dialog is optional. Without it, the window still works, but a click outside a battle
        // has no effect.
        if (spellInfo is null)
            return;
        spellInfo.OnUpgrade += Upgrade;
        spellInfo.OnUnock += Unlock;
    }

    private void Open(ISpellBookView shown, SpellSrc.SpellType spellType)
    {
        // The tab is chosen and the spells are filled in before the window opens, so that it
        // doesn't appear with old contents.
        if (spellType != SpellSrc.SpellType.NORMAL)
            shown.SelectTab(spellType);
        Refresh();
        shown.Open();
        OnOpen?.Invoke();
    }

    /// <summary>
    /// Runs in every frame, so it redraws only when the owner's elements have changed.
    /// </summary>
    private void Follow()
    {
        if (window.view?.IsOutdated() == true)
            Refresh();
    }

    private void Refresh()
    {
        // Nothing is drawn without an owner. In a battle, locked spells are left out: of the
        // levels 0, 2 and 1, only the last two are shown. Elsewhere they stay, as they can be
        // unlocked there.
        if (model.OwnerModel is { } owner)
            window.view?.ShowSpells(
                owner,
                owner.battleMode ? Array.FindAll(model.SpellModels, spell => spell.level > 0) : model.SpellModels,
                model
            );
    }

    private void Choose(string spellId)
    {
        // This also matches a missing owner, so the dialog is shown in that case too.
        if (model.OwnerModel is not { battleMode: true } owner)
        {
            spellInfo?.Show(spellId, model);
            return;
        }
        // Only a successful cast closes the book. After the other answers it stays open, so that
        // the player can choose another spell.
        switch (owner.CanUseSpell(spellId))
        {
            case SpellBookOwnerAnswer.OK:
                model.SpellClick(spellId);
                Close();
                break;
            case SpellBookOwnerAnswer.NEED_RESOURCES:
                messageDialog?.ShowMessageId("spellbook/sb_ingame_resources_req", null);
                break;
            case SpellBookOwnerAnswer.ALREADY_CASTED:
                messageDialog?.ShowMessageId("spellbook/sb_ingame_casted", null);
                break;
        }
    }

    private void Unlock(ISpellBookSpellModel spell, OrderedDictionary<string, int> cost)
    {
        // Only a paid unlock is counted, but the change is told in either case, so a listener must
        // not take the event as proof of an unlock.
        if (Raise(spell, cost) && statistics is not null)
            statistics.unlockedSpellBookSpellsTotal++;
        TellChange();
    }

    private void Upgrade(ISpellBookSpellModel spell, OrderedDictionary<string, int> cost)
    {
        if (Raise(spell, cost) && statistics is not null)
            statistics.upgradedSpellBookSpellsTotal++;
        TellChange();
    }

    /// <returns>Whether the player could pay.</returns>
    private bool Raise(ISpellBookSpellModel spell, OrderedDictionary<string, int> cost)
    {
        // The payment has to be finished before this returns: the dialog compares the spell's
        // level before and after its event, and reports missing resources if it hasn't grown.
        if (!model.Raise(spell.id, cost))
            return false;
        // The level is read after the payment, so the new one is tracked: 1 for a spell that has
        // just been unlocked.
        analyticsTracker?.TrackEvent(
            "Spell",
            new Dictionary<string, object>
            {
                ["elementName"] = SpellSrc.ToString(spell.spellType),
                ["spellId"] = spell.id,
                ["spellLevel"] = spell.level,
            }
        );
        audioPlayer?.PlaySound("store_purchase");
        Refresh();
        return true;
    }

    /// <summary>
    /// Besides purchases, the destruction of the window also leads here.
    /// </summary>
    private void TellChange() => OnChanged?.Invoke();

    /// <summary>
    /// Runs the setter and returns the controller, so that calls of InitWith can be chained.
    /// </summary>
    private SpellBookController With(Action set)
    {
        set();
        return this;
    }
}
