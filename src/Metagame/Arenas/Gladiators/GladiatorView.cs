/*
 * Shows the window for gladiator bets and reports what the player does in it, without deciding
 * anything about the bet. Its user passes in teams, jackpot, model and time through IGladiatorView
 * and answers the events. GladiatorView hands the drawing on to the two sides, the stake buttons,
 * the jar and the chest, which GladiatorTemplate has put together. Created links the cards and
 * portraits to the events once, and later updates change only what they show. LockButtons holds
 * until the next UpdateView.
 */
using System.Globalization;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Arenas.Gladiators;

public interface IGladiatorView
{
    event Action OnViewClosed;
    event Action<GladiatorBetSelectionStatus> OnBetAction;
    event Action<GladiatorTeamSelectionStatus> OnTeamAction;
    event Action OnChestImageAction,
        OnWatchAction,
        OnResultAction,
        OnCollectAction,
        OnRefuseAction;

    /// <summary>Raised with the gladiator's id when the player asks about him.</summary>
    event Action<string> OnRequestHeroInfo;

    void Open();
    void CloseInstantly();

    void SetTeams(IEnumerable<IHero> attackers, IEnumerable<IHero> defenders);
    void SetJackpotLootbox(ILootboxResource lootboxResource);
    void SetJackpot(int value, int target);

    /// <summary>Makes the jar flash when something has been put into it.</summary>
    void DoBlink();

    /// <summary>Shows what is chosen, and lets the player choose.</summary>
    void UpdateView(IGladiatorModel model);

    /// <summary>Shows that the player can bet, or in how much time he can.</summary>
    void SetTime(int timeLeft, IGladiatorModel model);

    /// <summary>Locks the buttons once the bet has been placed.</summary>
    void LockButtons();

    /// <summary>Shows the stake as it flies into the jar.</summary>
    /// <param name="callbackEnd">Called when the player has had time to see how the stake changed the jar.</param>
    void ShowBetEffect(
        IResourceCollectAnimator resourceCollectAnimator,
        string currencyId,
        int amount,
        int index,
        Action callbackLast,
        Action callbackEnd
    );
}

public interface IGladiatorViewLoader
{
    /// <summary>
    /// The callback can receive null instead of a view, so check it before use.
    /// </summary>
    void LoadView(Action<IGladiatorView?> loadedCallback);
}

public sealed class GladiatorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IGladiatorView>(location, servicesProvider, GameData.CityBuilder),
        IGladiatorViewLoader;

/// <summary>The window for bets on gladiators: both sides, the stakes, and the jar.</summary>
public sealed class GladiatorView : Widget, IGladiatorView
{
    /// <summary>
    /// The pause between the two callbacks of ShowBetEffect.
    /// </summary>
    private const float SecondsToSee = 1;

    public event Action? OnViewClosed;
    public event Action<GladiatorBetSelectionStatus>? OnBetAction;
    public event Action<GladiatorTeamSelectionStatus>? OnTeamAction;
    public event Action? OnChestImageAction,
        OnWatchAction,
        OnResultAction,
        OnCollectAction,
        OnRefuseAction;
    public event Action<string>? OnRequestHeroInfo;

    public required GladiatorSide attackers { get; init; }
    public required GladiatorSide defenders { get; init; }

    /// <summary>The buttons for the stakes: three that cost something, and the free one.</summary>
    public required GladiatorButtonWithPrice[] bids { get; init; }
    public required SceneObject betArea { get; init; }
    public required SceneObject betAreaFree { get; init; }
    public required JarView jar { get; init; }
    public required Button collect { get; init; }
    public required GladiatorLootboxView jackpotChest { get; init; }
    public required SceneObject buttonsGroup { get; init; }
    public required SceneObject refuse { get; init; }
    public required SceneObject cooldownGroup { get; init; }
    public required TextTimerView cooldownTimer { get; init; }

    public void SetTeams(IEnumerable<IHero> attackers, IEnumerable<IHero> defenders)
    {
        this.attackers.Show(attackers);
        this.defenders.Show(defenders);
    }

    public void SetJackpotLootbox(ILootboxResource lootboxResource) => lootboxResource.ConnectToPortrait(jackpotChest);

    public void SetJackpot(int value, int target)
    {
        jar.Show(value, target);
        // The prize can be collected from the moment the jar is full: at 100 of 100 the button is
        // there, at 99 it isn't.
        collect.sceneObject.active = value >= target;
    }

    public void DoBlink() => jar.Blink();

    public void UpdateView(IGladiatorModel model)
    {
        // Undoes LockButtons, so don't call this while a placed bet must stay locked.
        canvasGroup!.interactable = true;
        // Each side is compared on its own, so with any other status neither is marked as chosen.
        attackers.ShowChosen(model.GetTeamSelectionStatus() == GladiatorTeamSelectionStatus.ATTACKERS);
        defenders.ShowChosen(model.GetTeamSelectionStatus() == GladiatorTeamSelectionStatus.DEFENDERS);
        (betArea.active, betAreaFree.active) = (!model.isFreeBetChosen, model.isFreeBetChosen);
        // The model must already have a bet, with a bill for each button, the free one included.
        // The position of the button is also the stake's index: with stakeIndex 1 the second
        // button is marked.
        for (int i = 0; i < bids.Length; i++)
            bids[i].Show(model.GetBet()!.GetBillAt(i), i == model.stakeIndex);
    }

    public void SetTime(int timeLeft, IGladiatorModel model)
    {
        // Exactly one group is shown. With 30 left it is the rest time; with 0 left it is watch
        // and result if a stake is chosen, otherwise the refusal.
        bool isResting = timeLeft > 0,
            hasStake = model.GetBetSelectionStatus() != GladiatorBetSelectionStatus.NONE;
        (cooldownGroup.active, buttonsGroup.active, refuse.active) = (isResting, !isResting && hasStake, !isResting && !hasStake);
        if (isResting)
            cooldownTimer.time = timeLeft;
    }

    /// <summary>
    /// Locks the whole canvas group, and so the portraits and the jar as well as the stakes.
    /// </summary>
    public void LockButtons() => canvasGroup!.interactable = false;

    public void ShowBetEffect(
        IResourceCollectAnimator resourceCollectAnimator,
        string currencyId,
        int amount,
        int index,
        Action callbackLast,
        Action callbackEnd
    )
    {
        // The index is a position in bids. The flying picture is the one that the button shows
        // now, so UpdateView must have set the icon before.
        Image icon = bids[index].icon;
        resourceCollectAnimator.ShowWithCurrencyId(
            currencyId,
            icon.sprite,
            icon.transform.position,
            jar.opening.position,
            1,
            amount,
            blockInput: true,
            () => StartRoutine(LetSee())
        );

        // Starts when the animator reports its end. The first callback can change the jar, then
        // the player gets a second to look at it, and only then does the last callback go on.
        IEnumerator LetSee()
        {
            callbackLast();
            yield return Wait.Seconds(SecondsToSee);
            callbackEnd();
        }
    }

    /// <summary>
    /// Links the cards and portraits to the events. The handlers look up the event's listeners at
    /// the moment of the click, so listeners may be added later.
    /// </summary>
    protected override void Created()
    {
        base.Created();
        foreach (
            (GladiatorSide side, GladiatorTeamSelectionStatus team) in ((GladiatorSide, GladiatorTeamSelectionStatus)[])
                [(attackers, GladiatorTeamSelectionStatus.ATTACKERS), (defenders, GladiatorTeamSelectionStatus.DEFENDERS)]
        )
        {
            side.card.clicked = () => OnTeamAction?.Invoke(team);
            // A click on a portrait chooses its side, just like a click on the card around it.
            // Holding the portrait or clicking its sign asks about the hero instead.
            foreach ((ImageMiniAvatarView portrait, Button about) in side.portraits.Zip(side.abouts))
            {
                (portrait.handleDrag, portrait.disabledDoubleClick) = (false, true);
                portrait.sceneObject.Add<ClickableElement>();
                portrait.OnClicked += _ => OnTeamAction?.Invoke(team);
                // GladiatorSide.Show keeps the hero's id in the name of the portrait's object. It
                // is read when the event comes, so a new team needs no new links.
                portrait.OnHoldStart += _ => OnRequestHeroInfo?.Invoke(portrait.sceneObject.name);
                about.clicked = () => OnRequestHeroInfo?.Invoke(portrait.sceneObject.name);
            }
        }
        for (int i = 0; i < bids.Length; i++)
        {
            // Declared inside the loop so that each handler keeps its own status: the first button
            // BET1, the second BET1 + 1. The free stake gets no handler, and
            // GladiatorButtonWithPrice.Show recognises it by that.
            GladiatorBetSelectionStatus bet = GladiatorBetSelectionStatus.BET1 + i;
            if (bet != GladiatorBetSelectionStatus.BET_FREE)
                bids[i].card.clicked = () => OnBetAction?.Invoke(bet);
        }
    }

    /// <summary>
    /// Tied to the window becoming inactive and not to one button, so the event doesn't depend on
    /// how the window was closed.
    /// </summary>
    protected override void OnBecameInactive() => OnViewClosed?.Invoke();

    public void OnChestImageClick() => OnChestImageAction?.Invoke();

    public void OnWatchClick() => OnWatchAction?.Invoke();

    public void OnResultClick() => OnResultAction?.Invoke();

    public void OnJackpotCollectClick() => OnCollectAction?.Invoke();

    public void OnRefuseClick() => OnRefuseAction?.Invoke();
}

/// <summary>One side of the fight: up to three heroes, who win or lose together.</summary>
public sealed class GladiatorSide : Component
{
    public required Button card { get; init; }
    public required SceneObject yours { get; init; }
    public required ImageMiniAvatarView[] portraits { get; init; }

    /// <summary>The sign on each portrait that opens the gladiator's card. Nothing opens by itself while the player is on his way to a stake.</summary>
    public required Button[] abouts { get; init; }

    public void ShowChosen(bool chosen)
    {
        card.ShowChosen(chosen);
        yours.active = chosen;
    }

    /// <summary>
    /// Fills the portraits from the first on. With two heroes the third portrait is hidden; a
    /// fourth hero would not be shown.
    /// </summary>
    public void Show(IEnumerable<IHero> team)
    {
        IHero[] shown = [.. team];
        for (int i = 0; i < portraits.Length; i++)
        {
            portraits[i].sceneObject.active = i < shown.Length;
            if (i >= shown.Length)
                continue;
            shown[i].miniAvatarResource.ConnectToPortrait(portraits[i]);
            // The handlers made in GladiatorView.Created read the id from here, so this name must
            // not be used for anything else.
            portraits[i].sceneObject.name = shown[i].id;
            // Not every hero has a short name; an empty one gives way to the full name.
            portraits[i].title!.heroName.key = shown[i].shortNameId.Length > 0 ? shown[i].shortNameId : shown[i].nameId;
            portraits[i].title!.level.sceneObject.active = false; // here all have the same
        }
    }
}

public sealed class GladiatorButtonWithPrice : Component
{
    public required Button card { get; init; }
    public required Image icon { get; init; }
    public required Label value { get; init; }

    /// <summary>
    /// Shows one currency, the first in the bill, so the bill must name at least one: First throws
    /// on an empty list.
    /// </summary>
    public void Show(IBill stake, bool chosen)
    {
        string currency = stake.currenciesNames.First();
        icon.sprite = world.Picture("icon/" + currency);
        // A card without a handler is the free stake and gets a plain number; the others show a
        // price in their currency. GladiatorView.Created must have run before, or the paid stakes
        // would look free as well.
        if (card.clicked is null)
            value.text = stake.GetCurrencyAmount(currency).ToString(CultureInfo.InvariantCulture);
        else
            value.ShowPrice(currency, stake.GetCurrencyAmount(currency));
        card.ShowChosen(chosen);
    }
}

/// <summary>The jar that collects stakes: coins lie in it as high as it is full.</summary>
public sealed class JarView : Component
{
    private const float Seconds = .5f,
        Swollen = 1.07f;

    public required Image coins { get; init; }
    public required RectTransform surface { get; init; }
    public required Label number { get; init; }

    /// <summary>The jar's glass. A click on it explains what fills the jar.</summary>
    public required Button glass { get; init; }

    /// <summary>The opening into which the stakes fly.</summary>
    public required Transform opening { get; init; }

    public void Show(int value, int target)
    {
        number.text = string.Create(CultureInfo.InvariantCulture, $"{value} / {target}");
        // Stops a blink that is still running and restores the size, since a blink cut off halfway
        // would leave the jar swollen.
        world.tweens.Kill(this);
        transform.localScale = Vector3.One;
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        // Above the target the coins stop at the brim, while the number goes on: 150 of 100 fills
        // the jar and reads 150 / 100.
        SetLevel(Math.Clamp(value / (float)target, 0, 1));
    }

    /// <summary>
    /// Jumps to the swollen size and shrinks back to 1 within half a second. Tying the tween to
    /// this jar is what lets Show stop it.
    /// </summary>
    public void Blink() => world.tweens.To(() => Swollen, size => transform.localScale = new(size), 1, Seconds).For(this);

    /// <summary>
    /// Takes a share from 0 to 1 and moves the top row along with the filling: at 0.25 of an area
    /// 80 high it lies at 20. At 0 the row is hidden, or it would lie on the bottom of an empty
    /// jar.
    /// </summary>
    private void SetLevel(float share)
    {
        coins.fillAmount = share;
        surface.anchoredPosition = new(0, share * coins.rectangle.rect.Height);
        surface.sceneObject.active = share > 0;
    }
}

public sealed class GladiatorLootboxView : Component, ILootboxPortrait
{
    public required Image chestImage { get; init; }

    /// <summary>
    /// Offers the chest's image and nothing else: a request for a type that the image doesn't have
    /// gets null.
    /// </summary>
    public T? GetRenderingComponent<T>()
        where T : class => chestImage as T;
}
