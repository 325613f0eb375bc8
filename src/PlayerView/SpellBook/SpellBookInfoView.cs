/*
 * Fills the spell dialog from a spell model and a map of costs. The InitWith methods return the
 * view for chaining, and the one for the spell book model must be called before Show, which uses
 * the model without a null check. Show sets the picture, cost, texts, buttons and requirement
 * slots, and lays out the canvases last, when the new contents are in place. Clicks change nothing
 * here: they are passed on as OnUnlock and OnUpgrade for a subscriber to act on.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The dialog about one spell: what it does, what its next level brings, and what that costs.</summary>
public sealed class SpellBookInfoView : Widget, ISpellBookInfoView
{
    private const string CardsColor = "#AEE1FE";

    private ISpellBookModel? spellBookModel;
    private ICurrencyRepository? currencyRepository;

    public event Action? OnDestroyed;
    public event Action? OnUnlock;
    public event Action? OnUpgrade;

    public required Image spellImage { get; init; }
    public required Label spellTitle { get; init; }
    public required Label spellDesc { get; init; }
    public required Label actionTitle { get; init; }
    public required SpellBookInfoReqView[] requirements { get; init; }
    public required Image costImage { get; init; }
    public required Label costText { get; init; }
    public required Button buttonUnlock { get; init; }
    public required Button buttonUpgrade { get; init; }
    public required SceneObject reached { get; init; }
    public required SceneObject notReached { get; init; }
    public required Sprite? windSprite { get; init; }
    public required Sprite? earthSprite { get; init; }
    public required Sprite? fireSprite { get; init; }
    public required Sprite? waterSprite { get; init; }

    public SpellBookInfoView InitWith(ISpellBookModel model)
    {
        spellBookModel = model;
        return this;
    }

    /// <summary>
    /// Null is allowed: no currency can be looked up then, and ShowRequirements hides all slots.
    /// </summary>
    public SpellBookInfoView InitWith(ICurrencyRepository? repository)
    {
        currencyRepository = repository;
        return this;
    }

    public void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements)
    {
        // A locked spell at level 0 of 3 gets the unlock button and an unlocked one at level 2 the
        // upgrade button. At level 3 both are hidden and the reached notice shows.
        bool isUnlocked = spellBookModel!.IsSpellAvailable(spell.id),
            isUpgradable = spellBookModel.IsSpellUpgradable(spell.id);
        spellImage.sprite = spell.spellSprite;
        ShowCost(spell);
        ShowTexts(spell);
        (reached.active, notReached.active) = (!isUpgradable, isUpgradable);
        buttonUnlock.sceneObject.active = isUpgradable && !isUnlocked;
        buttonUpgrade.sceneObject.active = isUpgradable && isUnlocked;
        // At the highest level this title names a level beyond it, but it isn't seen, as the
        // template puts it inside the notReached part.
        actionTitle.text = isUnlocked ? Filled("spellbook/sb_upgrade", spell, spell.level + 1) : Localization.Loc("spellbook/sb_unlock");
        ShowRequirements(requirements);
        world.canvases.LayOut();
    }

    public override void Open() => WhenFree(() => base.Open());

    public void OnUnlockClick() => OnUnlock?.Invoke();

    public void OnUpgradeClick() => OnUpgrade?.Invoke();

    protected override void Destroyed()
    {
        base.Destroyed();
        OnDestroyed?.Invoke();
    }

    private static string Filled(string key, ISpellBookSpellModel spell, int level) =>
        Localization
            .Loc(key)
            .Replace("{title}", spell.GetTitle(), StringComparison.Ordinal)
            .Replace("{level}", level.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);

    /// <summary>
    /// The match is exact, letter case included, so the same colour written in small letters would
    /// stay as it is.
    /// </summary>
    private static string Coloured(string text) => text.Replace(CardsColor, LocalizationParams.DEFAULT_COLOR, StringComparison.Ordinal);

    private void ShowTexts(ISpellBookSpellModel spell)
    {
        string description = Coloured(spell.GetDescription()) + "\n";
        // A locked spell shows its bare name, without a level or an upgrade text.
        if (spell.level < 1)
        {
            (spellTitle.text, spellDesc.text) = (spell.GetTitle(), description);
            return;
        }
        spellTitle.text = Filled("spellbook/sb_info_title", spell, spell.level);
        if (spell.level < spell.GetMaximumLevel())
            description += $"\n\n{Localization.Loc("spellbook/sb_upgrade_result")}\n{Coloured(spell.GetUpgradeDescription())}\n";
        spellDesc.text = description;
    }

    /// <summary>
    /// Shows just the element that the spell needs most. An equal price doesn't replace an earlier
    /// one, so the order wind, fire, earth, water settles ties: air 2, fire 3, earth 3 and water 1
    /// show fire with 3.
    /// </summary>
    private void ShowCost(ISpellBookSpellModel spell)
    {
        (Sprite? most, int cost) = (windSprite, spell.air);
        foreach (
            (Sprite? other, int price) in (ReadOnlySpan<(Sprite?, int)>)
                [(fireSprite, spell.fire), (earthSprite, spell.earth), (waterSprite, spell.water)]
        )
            if (price > cost)
                (most, cost) = (other, price);
        costImage.sprite = most;
        costImage.SetNativeSize();
        costText.text = cost.ToString(CultureInfo.InvariantCulture);
    }

    // Requirements without a picture aren't currencies: they are buildings, or the word "free".
    private void ShowRequirements(OrderedDictionary<string, int> asked)
    {
        // Counts filled slots, not entries: a building followed by 100 gold puts the gold into
        // slot 0 and hides the rest.
        int used = 0;
        foreach ((string name, int amount) in asked)
        {
            if (used == requirements.Length)
                break;
            string id = currencyRepository?.GetCurrencyId(name) ?? "";
            // An id with any length can only have come from the repository, so the repository
            // isn't null in the second half.
            if (id.Length == 0 || currencyRepository!.GetCurrencySprite(id, IconPurpose.ProductTypeIcon) is not { } sprite)
                continue;
            requirements[used].Init(sprite, name, amount);
            requirements[used++].sceneObject.active = true;
        }
        for (; used < requirements.Length; used++)
            requirements[used].sceneObject.active = false;
    }
}
