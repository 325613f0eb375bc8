/*
 * Shows one spell as a card with its picture, title, cost and covers, and turns touches on it into
 * clicks and tooltips. InitWith gives the card its models and has to come first, since the texts
 * and the cast check read them. What the card shows depends on the owner's mode: in a battle the
 * owner is asked whether the spell can be used, outside one the spell's level decides. A tap
 * raises OnSpellClick with the spell's id, and a hold shows the explanation until the hold ends.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Touch;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookSpellView
{
    event Action<string> OnSpellClick;

    void InitWith(ISpellBookSpellModel srcModel, ISpellBookOwnerModel owner, ISpellBookModel model);
    void Show();
    void Hide();
}

/// <summary>The card of one spell in the book.</summary>
public sealed class SpellBookSpellView : TouchableView, ISpellBookSpellView, IReleasable
{
    private static readonly Vector2 middleBelow = new(.5f, 0),
        middleAbove = new(.5f, 1);

    private ISpellBookOwnerModel? owner;
    private ISpellBookSpellModel? srcModel;

    public event Action<string>? OnSpellClick;

    public required Label title { get; init; }
    public required Label countText { get; init; }
    public required Image windIcon { get; init; }
    public required Image earthIcon { get; init; }
    public required Image fireIcon { get; init; }
    public required Image waterIcon { get; init; }
    public required Image icon { get; init; }
    public required SceneObject disableCover { get; init; }
    public required Button button { get; init; }
    public required SceneObject upgradeCover { get; init; }
    public required InputTrigger buttonTrigger { get; init; }

    /// <summary>Whether the card is unused, because there are fewer spells than before.</summary>
    public bool isDisabled { get; private set; }
    public SpellSrc.SpellType? spellType => srcModel?.spellType;
    /// <summary>
    /// False outside a battle, and also before InitWith and after Release, when there are no models
    /// to ask.
    /// </summary>
    public bool isAvailableForCast =>
        srcModel is not null && owner is { battleMode: true } && owner.CanUseSpell(srcModel.id) == SpellBookOwnerAnswer.OK;

    /// <summary>
    /// The fields are set first because Write reads the title and level from srcModel.
    /// </summary>
    public void InitWith(ISpellBookSpellModel srcModel, ISpellBookOwnerModel owner, ISpellBookModel model)
    {
        (this.srcModel, this.owner) = (srcModel, owner);
        icon.sprite = srcModel.spellSprite;
        icon.sceneObject.active = icon.sprite is not null;
        title.text = srcModel.level < 1 ? srcModel.GetTitle() : Write("spellbook/sb_info_title");
        // In a battle the cover means that the owner can't use the spell now. Outside one it means
        // that the spell is still at level 0, so the same spell can be covered in one mode and
        // clear in the other.
        disableCover.active = owner.battleMode ? owner.CanUseSpell(srcModel.id) != SpellBookOwnerAnswer.OK : srcModel.level < 1;
        upgradeCover.active = !owner.battleMode && srcModel.level < srcModel.GetMaximumLevel() && model.CanGoOn(srcModel);
        ShowCost(srcModel);
    }

    public void Show() => Switch(shown: true, spare: false);

    /// <summary>
    /// A hidden card still belongs to a spell and comes back when the filter changes. Disable also
    /// marks it as unused, so that the book's filter passes over it.
    /// </summary>
    public void Hide() => Switch(shown: false, spare: false);

    public void Disable() => Switch(shown: false, spare: true);

    /// <summary>
    /// Without the models a late tap or hold does nothing, as both handlers check for null.
    /// </summary>
    public void Release() => (owner, srcModel) = (null, null);

    protected override void Enabled()
    {
        buttonTrigger.EventTap += Tap;
        buttonTrigger.EventHold += Explain;
        buttonTrigger.EventHoldEnd += StopExplaining;
    }

    protected override void Disabled()
    {
        base.Disabled();
        buttonTrigger.EventTap -= Tap;
        buttonTrigger.EventHold -= Explain;
        buttonTrigger.EventHoldEnd -= StopExplaining;
    }

    private static void StopExplaining(InputTrigger trigger) => TooltipWidget.MakeInvisible();

    private void Tap(InputTrigger trigger)
    {
        if (srcModel is not null)
            OnSpellClick?.Invoke(srcModel.id);
    }

    // The explanation goes where there is room: below the icon in the upper half of the screen, above it in the lower.
    private void Explain(InputTrigger trigger)
    {
        if (srcModel is null)
            return;
        // Without tap data the touch counts as low, so the tooltip takes the placing for the lower
        // half.
        bool isHigh = trigger.tapEventData is { position: var at } && at.Y > world.view.height / 2f;
        string text = Write(srcModel.level > 0 ? "spellbook/tooltip_text" : "spellbook/tooltip_text_locked")
            .Replace("{desc}", srcModel.GetDescriptionWithPrice(), StringComparison.Ordinal);
        TooltipWidget.Show(text, isHigh ? middleBelow : middleAbove, isHigh ? middleAbove : middleBelow, Vector2.Zero, icon.rectangle);
    }

    /// <summary>
    /// Needs srcModel to be set. Explain fills in {desc} only after this, so a {title} or {level}
    /// inside a description is left as it is.
    /// </summary>
    private string Write(string key) =>
        Localization
            .Loc(key)
            .Replace("{title}", srcModel!.GetTitle(), StringComparison.Ordinal)
            .Replace("{level}", srcModel.level.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);

    // The element of which the spell costs most stands for its price. The explanation has all of it.
    private void ShowCost(ISpellBookSpellModel spell)
    {
        (Image Icon, int Price)[] prices =
        [
            (windIcon, spell.air),
            (fireIcon, spell.fire),
            (earthIcon, spell.earth),
            (waterIcon, spell.water),
        ];
        (Image most, int cost) = prices.MaxBy(static element => element.Price);
        // MaxBy keeps the first of equal prices, so ties go in the order air, fire, earth, water.
        // With air 3, fire 5, earth 5 and water 0 the card shows the fire icon and 5. A spell that
        // costs nothing shows air and 0.
        foreach ((Image element, _) in prices)
            element.sceneObject.active = element == most;
        button.image = most;
        countText.text = cost.ToString(CultureInfo.InvariantCulture);
    }

    private void Switch(bool shown, bool spare) => (sceneObject.active, isDisabled) = (shown, spare);
}
