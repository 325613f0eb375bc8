/*
 * Runs the spell book's window over a growing pool of cards. ShowSpells fills the cards, hides the
 * tabs that have no spells and notes the owner's elements, which IsOutdated later compares with
 * the current ones. The selected tab is kept in activeTab, and cards are filtered by it when they
 * are filled and when the window opens. Clicks on cards and tabs are only passed on as events, so
 * a listener has to call SetFilter after a tab click. While open, the window can sit under another
 * parent, and Close puts it back.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>
/// The window of the spell book: the spells as cards, one tab for each element, and the elements that the owner can pay with.
/// </summary>
public sealed class SpellBookView : Widget, ISpellBookView
{
    /// <summary>
    /// Space kept free above the card that the list scrolls to.
    /// </summary>
    private const float RoomAbove = 50;

    /// <summary>
    /// Card i shows spell i. The list only grows, and cards beyond the number of spells are
    /// disabled for later use.
    /// </summary>
    private readonly List<SpellBookSpellView> spellViews = [];
    private SpellSrc.SpellType activeTab = SpellSrc.SpellType.BOOK_ANY;
    /// <summary>
    /// Set only while the window sits under linkRoot, so that Close knows where to return it.
    /// </summary>
    private Transform? originalParent;
    private Transform? linkRoot;
    private ISpellBookOwnerModel? owner;
    /// <summary>
    /// The amounts as last shown. They change only in ShowSpells, so IsOutdated stays true until
    /// that is called again, unless the owner's amounts return to these.
    /// </summary>
    private int fireRes;
    private int airRes;
    private int earthRes;
    private int waterRes;

    public event Action? OnUpdate;
    public event Action? OnDestroyed;
    public event Action<string>? OnSpellClick;
    public event Action<SpellSrc.SpellType>? OnTabClick;

    /// <summary>Makes a new card below the container.</summary>
    public required Func<Transform, SpellBookSpellView> spellTemplete { get; init; }
    public required RectTransform spellsRoot { get; init; }
    public required Pair[] tabs { get; init; }

    public required Label windText { get; init; }
    public required Label earthText { get; init; }
    public required Label fireText { get; init; }
    public required Label waterText { get; init; }

    public void ShowSpells(ISpellBookOwnerModel owner, ISpellBookSpellModel[] spells, ISpellBookModel model)
    {
        this.owner = owner;
        foreach (Pair tab in tabs)
            if (tab.type != SpellSrc.SpellType.BOOK_ANY)
                tab.toggle.sceneObject.active = Array.Exists(spells, spell => spell.spellType == tab.type);
        for (int i = 0; i < spells.Length; i++)
        {
            // As i rises by one, a single new card is enough here. With 3 cards and 5 spells,
            // cards 0 to 2 are reused and 3 and 4 are made. If 2 spells follow, cards 2 to 4 are
            // disabled below.
            if (i == spellViews.Count)
                spellViews.Add(MakeCard());
            spellViews[i].InitWith(spells[i], owner, model);
            Filter(spellViews[i], activeTab);
        }
        for (int i = spells.Length; i < spellViews.Count; i++)
            spellViews[i].Disable();
        (fireRes, airRes, earthRes, waterRes) = (owner.fire, owner.air, owner.earth, owner.water);
        windText.text = airRes.ToString(CultureInfo.InvariantCulture);
        earthText.text = earthRes.ToString(CultureInfo.InvariantCulture);
        fireText.text = fireRes.ToString(CultureInfo.InvariantCulture);
        waterText.text = waterRes.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Unused cards are skipped because Show would bring them back with the spell they had before.
    /// The type isn't stored, so Open filters by activeTab again.
    /// </summary>
    public void SetFilter(SpellSrc.SpellType type)
    {
        foreach (SpellBookSpellView card in spellViews)
            if (!card.isDisabled)
                Filter(card, type);
    }

    public void SelectTab(SpellSrc.SpellType type)
    {
        if (Array.Find(tabs, tab => tab.type == type) is not { } found)
            return;
        found.toggle.isOn = true;
        activeTab = type;
    }

    /// <summary>Shows the spells of the tab that the player has selected.</summary>
    public void OnTabChanged()
    {
        // If several toggles are on, the last in tab order wins. With none on, all spells are
        // shown.
        SpellSrc.SpellType chosen = Array.FindLast(tabs, tab => tab.toggle.isOn)?.type ?? SpellSrc.SpellType.BOOK_ANY;
        // Calls that find the same tab end here, so OnTabClick is raised only for a real change.
        if (chosen == activeTab)
            return;
        activeTab = chosen;
        OnTabClick?.Invoke(chosen);
    }

    public void SetLinkRoot(Transform? linkRoot) => this.linkRoot = linkRoot;

    public bool IsOutdated() =>
        owner is not null && (owner.air != airRes || owner.fire != fireRes || owner.earth != earthRes || owner.water != waterRes);

    /// <summary>
    /// The order matters: the filter decides which cards are active, and ScrollToCastable looks
    /// only at active ones.
    /// </summary>
    public override void Open() =>
        WhenFree(() =>
        {
            if (linkRoot is not null)
                MoveUnder(linkRoot);
            SetFilter(activeTab);
            base.Open();
            ScrollToCastable();
        });

    public override void Close()
    {
        if (linkRoot is not null && originalParent is { } before)
        {
            UIManager.main.SetShadowParent(before);
            transform.SetParent(before);
        }
        originalParent = null;
        base.Close();
    }

    protected override void Frame()
    {
        if (state == State.Opened)
            OnUpdate?.Invoke();
    }

    /// <summary>
    /// The cards are detached and released before listeners hear of the end through OnDestroyed.
    /// </summary>
    protected override void Destroyed()
    {
        foreach (SpellBookSpellView card in spellViews)
        {
            card.OnSpellClick -= RelayClick;
            card.Release();
        }
        linkRoot = null;
        base.Destroyed();
        OnDestroyed?.Invoke();
    }

    private static void Filter(SpellBookSpellView card, SpellSrc.SpellType type)
    {
        if (type == SpellSrc.SpellType.BOOK_ANY || card.spellType == type)
            card.Show();
        else
            card.Hide();
    }

    private SpellBookSpellView MakeCard()
    {
        SpellBookSpellView card = spellTemplete(spellsRoot);
        card.OnSpellClick += RelayClick;
        return card;
    }

    private void RelayClick(string spellId) => OnSpellClick?.Invoke(spellId);

    private void MoveUnder(Transform root)
    {
        originalParent = transform.parent;
        UIManager.main.SetShadowParent(root);
        transform.SetParent(root);
    }

    /// <summary>
    /// Outside a battle no card is available for casting, so the list stays where it is. The first
    /// layout is needed because the cards may have just been switched on and their positions would
    /// be stale.
    /// </summary>
    private void ScrollToCastable()
    {
        world.canvases.LayOut();
        if (spellViews.Find(view => view.sceneObject.active && view.isAvailableForCast) is not { } first)
            return;
        RectTransform card = first.sceneObject.rectangle;
        // The distance from the top of the list to the top of the card. With the list's top at 0
        // and a card 206 high centred at -315, it is 0 + 315 - 103 = 212, and the list moves to
        // 212 - 50 = 162. For a card in the first row the result would be negative, so it is held
        // at 0.
        float below = spellsRoot.rect.Upper.Y - card.localPosition.Y - card.rect.Upper.Y;
        spellsRoot.anchoredPosition = spellsRoot.anchoredPosition with { Y = MathF.Max(0, below - RoomAbove) };
        world.canvases.LayOut();
    }

    public sealed record Pair(SpellSrc.SpellType type, Toggle toggle);
}
