/*
 * Opens the window of best players for a table. ShowFor announces the opening and asks the model
 * for the records, and its callback either shows a message or fills and opens the window.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public delegate void TopPlayersListOpenedDelegate(string regimeId);

public interface ITopPlayersList
{
    event TopPlayersListOpenedDelegate OnOpened;

    /// <param name="regimeId">"tower", or the id of an arena event.</param>
    void ShowFor(string regimeId, string viewHeaderId);
}

/// <summary>Shows the best players of a mode.</summary>
public sealed class TopPlayersList(ITopPlayersListModel model, ITopPlayersListViewLoader viewLoader, IMessageDialog messageDialog)
    : ObjectUnderProfiler,
        ITopPlayersList
{
    private readonly KeptView<ITopPlayersListView> window = new(viewLoader.LoadView);

    public event TopPlayersListOpenedDelegate? OnOpened;

    public void ShowFor(string regimeId, string viewHeaderId)
    {
        // Raised before the records are requested, so listeners such as the marker's state
        // provider react even if the loading fails.
        OnOpened?.Invoke(regimeId);
        model.GetPlayersDataFor(regimeId, records =>
        {
            // Null means that the table could not be loaded, while an empty list is a valid answer
            // without records.
            if (records is null)
                messageDialog.ShowMessageId("default/ID_GET_RECORDS_ERROR", null);
            else if (records.Count == 0)
                messageDialog.ShowMessageId("default/ID_NO_ENOUGH_RECORDS", null);
            else
                Show(records, viewHeaderId);
        });
    }

    private void Show(IReadOnlyList<IPlayerRecordInfo> records, string viewHeaderId) =>
        window.Use(shown =>
        {
            shown.FillWith(records, viewHeaderId);
            shown.Open();
        });
}
