/*
 * Shows the wounded heroes as a list of portraits, and turns clicks into requests to heal one hero
 * or all of them. Cards are pooled: HideHeroesPortraits starts a new round, each SetHeroPortrait
 * takes the next card or makes one, and the other setters find a card by the hero's id, which is
 * the name of its scene object. So a hero's portrait must be set before his health or time, and
 * his price before he can be clicked. A click scrolls his card into view and shows one shared
 * button on it, whose press raises OnHealHero.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Metagame.City.Healing;

public interface IHealingActionView
{
    event Action? OnViewClosed;
    event Action<string>? OnHealHero;
    event Action? OnHealAll;

    void HideHeroesPortraits();
    void SetHeroPortrait(string heroId, IHeroResource avatar);

    /// <param name="healthPercent">The share of his health that the hero has, from 0 to 1.</param>
    void SetHeroHealth(string heroId, float healthPercent);
    void SetHeroHealthRestoreTime(string heroId, int timeLeft);
    void SetHeroHealCurrencySprite(Sprite? sprite);
    void SetHeroHealPrice(string heroId, int price);
    void SetHealAmount(int healAmount);

    /// <param name="price">The price for healing all heroes at once; null when nobody is wounded.</param>
    void SetHealAllPrice(HealAllPrice? price);
    void Open();
    void HideHeroPortrait(string heroId);
}

/// <summary>The window of the wounded heroes. A click on one offers to heal him at once.</summary>
public sealed class HealingActionView : Widget, IHealingActionView
{
    private const float BelowEdge = 12; // no hat is cut off

    /// <summary>
    /// Prices by hero id. OnAvatarClicked reads them with the indexer, which throws for an id that
    /// has no price.
    /// </summary>
    private readonly Dictionary<string, int> healPrices = [];
    /// <summary>
    /// Cards are added here and never removed; those not in use are only inactive and keep the name
    /// of their last hero.
    /// </summary>
    private readonly List<DamagedHeroPanel> avatars = [];
    /// <summary>
    /// The index of the next card to hand out, and so the number handed out since
    /// HideHeroesPortraits. Hiding a single hero doesn't lower it, because the cards before it may
    /// still be in use.
    /// </summary>
    private int freeAvatar;
    private Sprite? restoreHealthCurrencySprite;

    public event Action? OnViewClosed;
    public event Action<string>? OnHealHero;
    public event Action? OnHealAll;

    public required LocalizedText restoreAmount { get; init; }

    /// <summary>Makes a place below this parent.</summary>
    public required Func<Transform, DamagedHeroPanel> avatarPrefab { get; init; }
    public required CustomScrollRect avatarsList { get; init; }
    public required Label noDamagedHeroesLabel { get; init; }
    public required SpeedUpButton speedUpButton { get; init; }

    /// <summary>The button that heals all heroes. Its text is the price.</summary>
    public required Button healAllButton { get; init; }

    /// <summary>Makes the list as high as is needed for so many wounded heroes.</summary>
    public required Action<int> fitTo { get; init; }

    public void SetSpeedUpButton(float visibleDuration, string currency) =>
        (speedUpButton.visibleDuration, speedUpButton.currency) = (visibleDuration, currency);

    /// <summary>
    /// The sprite is only kept here; it reaches the button at the next click on a portrait.
    /// </summary>
    public void SetHeroHealCurrencySprite(Sprite? sprite) => restoreHealthCurrencySprite = sprite;

    public void SetHealAmount(int healAmount) => restoreAmount.SetParameter("AMOUNT", healAmount.ToString(CultureInfo.InvariantCulture));

    public void SetHealAllPrice(HealAllPrice? price)
    {
        // The whole row around the button is switched, not just the button.
        healAllButton.transform.parent!.sceneObject.active = price is not null;
        if (price is null)
            return;
        // An amount of 0 takes the text for free healing and no price is filled in; an amount of
        // 300 takes the other text and then gets its price.
        healAllButton.Label().Get<LocalizedText>().key = price.amount < 1 ? "default/ID_HEAL_ALL_FREE" : "default/ID_HEAL_ALL";
        if (price.amount > 0)
            healAllButton.Label().ShowPrice(price.currency, price.amount, price.currencyIcon);
    }

    public void HealAllClicked() => OnHealAll?.Invoke();

    /// <summary>
    /// The number of cards is read when the delayed action runs, so portraits set while the window
    /// waits still count towards its height.
    /// </summary>
    public override void Open() =>
        WhenFree(() =>
        {
            fitTo(freeAvatar);
            base.Open();
        });

    public void HideHeroesPortraits()
    {
        foreach (DamagedHeroPanel panel in avatars)
            panel.Hide();
        TellWhetherAnybodyIsWounded(false);
        healPrices.Clear();
        freeAvatar = 0;
    }

    public void SetHeroPortrait(string heroId, IHeroResource avatar)
    {
        // When all cards are handed out, a new one is made. The click is connected only here, so a
        // card that is used again doesn't report a click twice.
        if (freeAvatar == avatars.Count)
        {
            DamagedHeroPanel made = avatarPrefab(avatarsList.content);
            made.OnClicked += OnAvatarClicked;
            avatars.Add(made);
        }
        DamagedHeroPanel panel = avatars[freeAvatar++];
        // From here on Find can reach the card by this id.
        panel.sceneObject.name = heroId;
        avatar.ConnectToPortrait(panel);
        // A card used again would otherwise still show the time of its last hero.
        panel.SetHealthRestoreTime(0);
        panel.Show();
        TellWhetherAnybodyIsWounded(true);
    }

    public void SetHeroHealth(string heroId, float healthPercent) => Find(heroId)?.SetHealthPercent(healthPercent);

    public void SetHeroHealthRestoreTime(string heroId, int timeLeft)
    {
        Find(heroId)?.SetHealthRestoreTime(timeLeft);
        // No time left means that the hero is healed, so he leaves the list.
        if (timeLeft == 0)
            HideHeroPortrait(heroId);
        // The shared button follows the countdown only while its scene object bears this hero's
        // id; the times of other heroes leave it alone.
        if (speedUpButton.sceneObject.name == heroId)
            speedUpButton.SetTimeLeft(timeLeft);
    }

    public void HideHeroPortrait(string heroId)
    {
        // Only a visible card is hidden, so a repeated call for the same hero doesn't take away
        // the button that is offered on another card.
        if (Find(heroId) is { sceneObject.active: true } panel)
        {
            panel.Hide();
            speedUpButton.Hide(); // the others close up, and the price of one would stand below another
        }
        TellWhetherAnybodyIsWounded(avatars.Exists(static panel => panel.sceneObject.active));
    }

    public void SetHeroHealPrice(string heroId, int price)
    {
        healPrices[heroId] = price;
        if (speedUpButton.sceneObject.name == heroId)
            speedUpButton.SetPrice(price);
    }

    /// <summary>
    /// The closing is not reported while the widget is awaited, but the button is hidden in either
    /// case.
    /// </summary>
    protected override void OnBecameInactive()
    {
        if (!isAwaited)
            OnViewClosed?.Invoke();
        speedUpButton.Hide();
    }

    private void OnAvatarClicked(DamagedHeroPanel panel)
    {
        audioPlayer?.PlaySound("click");
        RectTransform content = avatarsList.content;
        // The distance from the top of the content down to the top of the card: 0 for a card at
        // the very top, 170 for one that starts 170 lower.
        float below = content.rect.Top - (panel.transform.localPosition.Y + panel.sceneObject.rectangle.rect.Top);
        // Ends a scroll that is still running, which would carry the list away from the position
        // set below.
        avatarsList.velocity = Vector2.Zero;
        // Content shorter than the viewport would give a negative limit, and Math.Clamp throws
        // when its maximum lies below its minimum.
        float most = Math.Max(0, content.rect.Height - avatarsList.viewport.rect.Height);
        // With content of 680 in a viewport of 510 the limit is 170: a card 170 down gives 170 -
        // 12 = 158, and a card at the top gives -12, which becomes 0.
        content.anchoredPosition = content.anchoredPosition with { Y = Math.Clamp(below - BelowEdge, 0, most) };
        // The canvases are laid out before the button is shown, so that it is placed by the new
        // position of the card.
        world.canvases.LayOut();
        speedUpButton.Show(
            panel.sceneObject.name,
            restoreHealthCurrencySprite,
            healPrices[panel.sceneObject.name],
            new(.5f, 0),
            new(.5f, 0),
            Vector2.Zero,
            panel.transform,
            heroId => OnHealHero?.Invoke(heroId),
            hide: true
        );
    }

    private void TellWhetherAnybodyIsWounded(bool isAnybody) => noDamagedHeroesLabel.sceneObject.active = !isAnybody;

    /// <summary>
    /// Returns the first match, hidden cards included. Cards are handed out from index 0, so a
    /// current card comes before one with a leftover name: after A, B, C and then a round of only
    /// C, the first card is found and not the third.
    /// </summary>
    private DamagedHeroPanel? Find(string heroId) => avatars.Find(panel => panel.sceneObject.name == heroId);
}

/// <summary>
/// The card of one hero. It also serves as the portrait to which a hero resource connects its
/// picture.
/// </summary>
public sealed class DamagedHeroPanel : ComponentUnderProfiler, IHeroPortrait
{
    public event Action<DamagedHeroPanel>? OnClicked;

    public required Image heroAvatar { get; init; }

    /// <summary>Covers the share of the hero's health that is missing.</summary>
    public required Image healthCurtain { get; init; }
    public required TextTimerView healthRestoreView { get; init; }

    public void Click() => OnClicked?.Invoke(this);

    /// <summary>
    /// The curtain gets the rest of the shown share: when HealthShare.Shown returns 0.25, it covers
    /// 0.75.
    /// </summary>
    public void SetHealthPercent(float fraction) => healthCurtain.fillAmount = 1 - HealthShare.Shown(fraction);

    public void SetHealthRestoreTime(int seconds) => healthRestoreView.time = seconds;

    public void Show() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;

    /// <summary>
    /// Gives null when the avatar's image is not of the type asked for.
    /// </summary>
    public T? GetRenderingComponent<T>()
        where T : class => heroAvatar as T;

    public T? GetBackRenderingComponent<T>()
        where T : class => null;
}
