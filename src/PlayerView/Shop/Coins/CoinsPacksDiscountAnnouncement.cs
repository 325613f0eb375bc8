/*
 * Announces a running gold bonus and offers the way to the coins window. It compares the state it
 * last reported, announcementActive, with isRunning, which is worked out from the clock and the
 * provider on every call. Renew reports a changed or replaced discount, and Tick reports the time
 * left and notices when the discount runs out. Open explains the bonus and, if the player agrees,
 * activates the coins window for gold.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Shop.Coins;

/// <summary>Shows in the town how long gold is still multiplied.</summary>
public sealed class CoinsPacksDiscountAnnouncement : ListeningObject, IAnnouncement
{
    public const string Id = "COINS_PACKS_DISCOUNT";

    private readonly ICoinsPacksDiscountProvider discount;
    private readonly ICoinsController coins;
    private readonly IQuestionDialog questions;
    private readonly IInterpreter interpreter;
    private readonly IClock clock;
    private readonly AnnouncementInfo info;
    private SecondHand second;
    /// <summary>
    /// What the listeners were last told, which can lag behind isRunning until the next Tick or
    /// Renew.
    /// </summary>
    private bool announcementActive;

    public CoinsPacksDiscountAnnouncement(
        ICoinsPacksDiscountProvider discount,
        ICoinsController coins,
        IQuestionDialog questions,
        IClock clock,
        IInterpreter interpreter,
        IAnnouncementsIconsRepository icons
    )
    {
        this.discount = discount;
        this.coins = coins;
        this.questions = questions;
        this.clock = clock;
        this.interpreter = interpreter;
        info = new()
        {
            id = Id,
            iconSprite = icons.GetSpriteFor(Id),
            rating = int.MaxValue - 1,
            timeLimited = true,
        };
        // A discount that already runs is taken over without an event; GetInfo tells about it.
        announcementActive = isRunning;
        Listen(() => discount.OnDiscountActivated += Renew, () => discount.OnDiscountActivated -= Renew);
        Listen(() => clock.OnGameTimeChanged += Tick, () => clock.OnGameTimeChanged -= Tick);
    }

    public event Action<IAnnouncementInfo>? OnActivated;
    public event Action<string, int>? OnTimeChanged;
    public event Action<string>? OnDeactivated;
    event Action<string, bool> IAnnouncement.OnAdditionalActionActivated
    {
        add { }
        remove { }
    }

    /// <summary>
    /// The end itself no longer counts. The provider gives 0 as the end when there is no usable
    /// discount.
    /// </summary>
    private bool isRunning => clock.gameTime < discount.activeDiscountEndTime;

    public bool Open(string announcementId)
    {
        if (announcementId != Id)
            return false;
        questions.ShowQuestion(
            string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("default/ID_COINS_PACKS_DISCOUNT_DESCRIPTION"),
                discount.activeDiscountBonus
            ),
            yes =>
            {
                if (yes)
                    coins.Activate(CurrencyIds.Gold);
            }
        );
        return true;
    }

    public IEnumerable<IAnnouncementInfo> GetInfo() => isRunning ? [info] : [];

    /// <summary>
    /// Takes a shown announcement back before raising it again, so that a discount replacing
    /// another is announced afresh. Resetting the second lets the next Tick write the new time.
    /// </summary>
    private void Renew()
    {
        if (announcementActive)
            OnDeactivated?.Invoke(Id);
        (announcementActive, second) = (isRunning, default);
        if (announcementActive)
            OnActivated?.Invoke(info);
    }

    private void Tick(int gameTime)
    {
        if (!second.MovesTo(gameTime))
            return;
        // The provider raises no event when a discount runs out or when the store's price appears
        // or vanishes, so the change is noticed here. With the end 500, the tick at 500 withdraws
        // the announcement and reports no time.
        if (announcementActive != isRunning)
            Renew();
        if (announcementActive)
            OnTimeChanged?.Invoke(Id, discount.activeDiscountEndTime - clock.gameTime);
    }
}
