/*
 * Turns the events of the chests' discount into an announcement: start, time left and end are
 * passed on under one fixed id. A single info object serves every discount, as it names neither
 * chest nor price. Opening the announcement asks the discount's question again.
 */
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.PlayerView.Shop.Discounts;

/// <summary>Shows in the town how long the second chest is cheaper.</summary>
public sealed class ChestsDiscountAnnouncement : ListeningObject, IAnnouncement
{
    public const string ANNOUNCEMENT_ID = "CHESTS_DISCOUNT";

    private readonly IChestsDiscount discount;
    private readonly AnnouncementInfo info;

    public event Action<IAnnouncementInfo>? OnActivated;
    public event Action<string, int>? OnTimeChanged;
    public event Action<string>? OnDeactivated;
    /// <summary>
    /// No additional action is ever reported here, so handlers are accepted and dropped.
    /// </summary>
    event Action<string, bool> IAnnouncement.OnAdditionalActionActivated
    {
        add { }
        remove { }
    }

    public ChestsDiscountAnnouncement(IChestsDiscount discount, IAnnouncementsIconsRepository icons)
    {
        this.discount = discount;
        info = new()
        {
            id = ANNOUNCEMENT_ID,
            iconSprite = icons.GetSpriteFor(ANNOUNCEMENT_ID),
            rating = int.MaxValue,
            timeLimited = true,
        };
        Listen(() => discount.OnActivated += Activate, () => discount.OnActivated -= Activate);
        Listen(() => discount.OnDeactivated += Deactivate, () => discount.OnDeactivated -= Deactivate);
        Listen(() => discount.OnTimeTillEndChanged += ShowTime, () => discount.OnTimeTillEndChanged -= ShowTime);
    }

    public bool Open(string announcementId)
    {
        if (announcementId != ANNOUNCEMENT_ID)
            return false;
        discount.ShowActiveDiscount();
        return true;
    }

    /// <summary>
    /// Reads the state at the time of the call, so it also covers a discount that was running
    /// before this object existed and for which no OnActivated came.
    /// </summary>
    public IEnumerable<IAnnouncementInfo> GetInfo() => discount.activated ? [info] : [];

    private void Activate(string chestId, int discountPrice) => OnActivated?.Invoke(info);

    private void Deactivate(string chestId) => OnDeactivated?.Invoke(ANNOUNCEMENT_ID);

    private void ShowTime(int seconds) => OnTimeChanged?.Invoke(ANNOUNCEMENT_ID, seconds);
}
