/*
 * Shows the obelisk's two tabs and turns the player's clicks into events, leaving every decision
 * to whoever listens. ShowAchievement and ShowNew add a row when an id comes for the first time
 * and refill that row when it comes again. A row's place in its list is the index used in events,
 * for reward effects and for scrolling. Entries must therefore first be shown in the order of the
 * model's indexes, or a click would name another entry.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Messages.News;

namespace Viruzurive.Metagame.City.Obelisk;

public interface IObeliskView : IObeliskApplyRewardEffectParametersProvider
{
    event Action? OnWatchAdAchievement;
    event Action? OnViewDestroyed;

    /// <summary>Raised when the player takes an achievement's reward, with the achievement's index.</summary>
    event Action<int>? OnTakeAchievementReward;
    event Action<int>? OnOpenNew;
    event Action? OnUpgradeBuilding;

    void Open();
    void Close();
    void ShowAdsAchievement(string reward);
    void HideAdsAchievement();
    void CenterAtAchievement(int index);
    void ShowAchievement(IAchievementInfo info);
    void ShowNew(INewInfo info);
    void ShowUpgradeSuggestion(bool show);
    void SetUnreadNewsAmount(int amount);
}

public sealed class ObeliskView : Widget, IObeliskView
{
    /// <summary>
    /// Rows are only ever added to these two lists, never moved or removed, so an index stays right
    /// for as long as the view lives.
    /// </summary>
    private readonly List<AchievementItem> achievements = [];
    private readonly List<NewItem> news = [];

    public event Action? OnWatchAdAchievement;
    public event Action? OnViewDestroyed;
    public event Action<int>? OnTakeAchievementReward;
    public event Action<int>? OnOpenNew;
    public event Action? OnUpgradeBuilding;
    public event Action? OnReleased;

    public required SceneObject achievementsTab { get; init; }
    public required SceneObject newsTab { get; init; }
    public required AdAchievementItem adAchievementItem { get; init; }
    public required CustomScrollRect achievementsScrollRect { get; init; }
    public required Transform achievementsContainer { get; init; }
    public required Transform newsContainer { get; init; }

    /// <summary>Makes the item of an achievement below this parent.</summary>
    public required Func<Transform, AchievementItem> achievementItemPrefab { get; init; }
    public required Func<Transform, NewItem> newItemPrefab { get; init; }
    public required SceneObject upgradeBuildingItem { get; init; }
    public required EventMarker unreadNewsMarker { get; init; }

    /// <summary>
    /// The opening is handed to WhenFree instead of being done here, so don't count on the window
    /// being shown when this returns.
    /// </summary>
    public override void Open() => WhenFree(base.Open);

    public void OnAchievementsButtonClicked() => ShowTab(achievementsTab);

    public void OnNewsButtonClicked() => ShowTab(newsTab);

    public void OnUpgradeButtonClicked() => OnUpgradeBuilding?.Invoke();

    public void ShowAdsAchievement(string reward) => adAchievementItem.Show(reward);

    public void HideAdsAchievement() => adAchievementItem.Hide();

    public void ShowUpgradeSuggestion(bool show) => upgradeBuildingItem.active = show;

    public void SetUnreadNewsAmount(int amount) => unreadNewsMarker.SetEventsTotal(amount);

    public void CenterAtAchievement(int index) => StartRoutine(Center(index));

    /// <summary>
    /// The row's scene object carries the achievement's id as its name, and the search goes by that
    /// name. Ids must be unique: showing "a", "b" and "a" again gives two rows, with row 0 filled
    /// twice. An id used by two achievements would share one row and shift all later indexes.
    /// </summary>
    public void ShowAchievement(IAchievementInfo info)
    {
        AchievementItem? item = achievements.Find(item => item.sceneObject.name == info.id);
        if (item is null)
        {
            item = achievementItemPrefab(achievementsContainer);
            item.sceneObject.name = info.id;
            // The handler is attached only when the row is made; attached at each refill, it would
            // raise the event several times for one click. The index is looked up at the moment of
            // the click.
            item.OnTakeReward += taken => OnTakeAchievementReward?.Invoke(achievements.IndexOf(taken));
            achievements.Add(item);
        }
        item.FillWith(info);
    }

    public void ShowNew(INewInfo info)
    {
        NewItem? item = news.Find(item => item.sceneObject.name == info.id);
        if (item is null)
        {
            item = newItemPrefab(newsContainer);
            item.sceneObject.name = info.id;
            item.OnOpenNew += opened => OnOpenNew?.Invoke(news.IndexOf(opened));
            news.Add(item);
        }
        item.FillWith(info);
    }

    /// <summary>
    /// The item is itself the provider of the effect's parameters, so the gift's effect is tied to
    /// the film's row.
    /// </summary>
    public IApplyRewardEffectParametersProvider GetWatchedAdApplyRewardEffectConfig() => adAchievementItem;

    /// <summary>
    /// The achievement must have been shown before, as an index without a row throws.
    /// </summary>
    public IApplyRewardEffectParametersProvider GetAchievementApplyRewardEffectConfig(int achievementIndex) =>
        achievements[achievementIndex];

    protected override void Created()
    {
        base.Created();
        adAchievementItem.OnWatchAd += () => OnWatchAdAchievement?.Invoke();
    }

    /// <summary>
    /// Tells OnReleased too, on which ObeliskModel lets go of its reference to this view.
    /// </summary>
    protected override void Destroyed()
    {
        base.Destroyed();
        OnViewDestroyed?.Invoke();
        OnReleased?.Invoke();
    }

    /// <summary>
    /// Compares both tabs with the chosen one, so exactly one is left active, whichever was open
    /// before.
    /// </summary>
    private void ShowTab(SceneObject tab)
    {
        achievementsTab.active = tab == achievementsTab;
        newsTab.active = tab == newsTab;
    }

    private IEnumerator Center(int index)
    {
        // Rows added in this frame may not have their places yet. Waiting for its end and then
        // forcing the layout makes sure that the positions and heights read below are current.
        yield return Wait.EndOfFrame;
        world.canvases.LayOut();
        // Index 0 goes to the very top and not to its own row, because the upgrade and the film
        // stand above it and the model answers 0 for them too. The -1 for nothing waiting and an
        // index past the last row end up there as well.
        if (index < 1 || index >= achievements.Count)
        {
            achievementsScrollRect.verticalNormalizedPosition = 1;
            yield break;
        }
        RectTransform content = achievementsScrollRect.content,
            item = achievements[index].sceneObject.rectangle;
        // "above" is the distance from the content's top edge to the row's, and "most" is the
        // furthest the content can scroll. With a content top of 0, a row at Y -300 and a rect top
        // of 46, above is 0 - (-300 + 46) = 254. A content of 1000 in a viewport of 400 gives most
        // = 600, so it scrolls by 254, while a row 700 down would stop at 600. A content shorter
        // than the viewport gives 0.
        float above = content.rect.Top - (item.localPosition.Y + item.rect.Top),
            most = Math.Max(0, content.rect.Height - achievementsScrollRect.viewport.rect.Height);
        content.anchoredPosition = content.anchoredPosition with { Y = Math.Min(above, most) };
    }
}
