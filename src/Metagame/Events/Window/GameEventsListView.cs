/*
 * Shows events as cards in a scrolling strip and reuses the cards from one filling to the next.
 * FillWith grows the pool to the number of events and gives each event the card at its index.
 * AddNewItem wires a card's events once, when the card is made, so that details requests are
 * passed on and visibility changes reach SyncItems, which decides whether the warning is shown.
 */
namespace Viruzurive.Metagame.Events.Window;

/// <summary>A card for each event.</summary>
public sealed class GameEventsListView : Widget
{
    private readonly List<GameEventShortInfoItem> items = [];

    public event Action<IGameEvent>? OnOpenGameEventDetailedInfo;

    public required CustomScrollRect strip { get; init; }
    public required Func<Transform, GameEventShortInfoItem> itemTemplate { get; init; }
    public required SceneObject noEventsWarning { get; init; }

    /// <summary>Takes all events. The item of an upcoming event appears once it begins soon enough.</summary>
    public void FillWith(IReadOnlyList<IGameEvent> events, int openTimeTillStart)
    {
        // Only the shortfall is made: with 2 items and 5 events, 3 are added.
        while (items.Count < events.Count)
            AddNewItem();
        for (int i = 0; i < events.Count; i++)
            items[i].FillWith(events[i], openTimeTillStart);
    }

    public override void Open()
    {
        SyncItems();
        strip.horizontalNormalizedPosition = 0;
        base.Open();
    }

    protected override void OnBecameInactive()
    {
        foreach (GameEventShortInfoItem item in items)
            item.Clear();
        base.OnBecameInactive();
    }

    private void AddNewItem()
    {
        GameEventShortInfoItem item = itemTemplate(strip.content);
        item.OnShowGameEventDetailedInfo += evt => OnOpenGameEventDetailedInfo?.Invoke(evt);
        item.OnItemVisibilityChanged += SyncItems;
        item.OnItemExpanded += ItemExpanded;
        items.Add(item);
    }

    /// <summary>
    /// TrueForAll is true for an empty list, so the warning also shows before there are any items.
    /// </summary>
    private void SyncItems() => noEventsWarning.active = items.TrueForAll(static item => !item.sceneObject.active);

    private void ItemExpanded(GameEventShortInfoItem item)
    {
        SyncItems();
        CustomScrollRect.Reveal(item);
    }
}
