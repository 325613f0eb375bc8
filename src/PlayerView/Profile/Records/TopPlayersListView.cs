/*
 * Shows a table in a fixed set of lines, reusing them at each filling and hiding those without a
 * record.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public sealed class TopPlayersListView : Widget, ITopPlayersListView
{
    public event Action? OnViewClosed;

    public required LocalizedText headerLabel { get; init; }
    public required IReadOnlyList<TopPlayerItem> items { get; init; }

    /// <summary>The last line of a table that is longer than the list: the player's own.</summary>
    public required TopPlayerItem userSpecialItem { get; init; }

    public void FillWith(IReadOnlyList<IPlayerRecordInfo> records, string viewHeaderId)
    {
        headerLabel.key = viewHeaderId;
        for (int i = 0; i < items.Count; i++)
        {
            items[i].sceneObject.active = i < records.Count;
            if (i < records.Count)
                items[i].FillWith(records[i]);
        }
        // With 10 lines and 11 records, the loop shows the first ten and records[^1], the
        // eleventh, goes to the extra line; with 10 records the extra line stays hidden.
        userSpecialItem.sceneObject.active = records.Count > items.Count;
        if (records.Count > items.Count)
            userSpecialItem.FillWith(records[^1]);
    }

    public void Unload() => Release();

    protected override void OnBecameInactive() => OnViewClosed?.Invoke();
}
