namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Shows the best players of a mode. The window exists only while it is open.</summary>
public sealed class TopPlayersList(ITopPlayersListModel model, ITopPlayersListViewLoader viewLoader, IMessageDialog messageDialog)
    : ObjectUnderProfiler, ITopPlayersList
{
    private ITopPlayersListView? view;

    public event TopPlayersListOpenedDelegate? OnOpened;

    public void ShowFor(string regimeId, string viewHeaderId)
    {
        OnOpened?.Invoke(regimeId);
        model.GetPlayersDataFor(regimeId, records =>
        {
            if (records is null) messageDialog.ShowMessageId("default/ID_GET_RECORDS_ERROR", null);
            else if (records.Count == 0) messageDialog.ShowMessageId("default/ID_NO_ENOUGH_RECORDS", null);
            else Show(records, viewHeaderId);
        });
    }

    private void Show(IReadOnlyList<IPlayerRecordInfo> records, string viewHeaderId)
    {
        if (view is not null)
        {
            Fill(view);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view != loaded)
            {
                view = loaded;
                view.OnViewClosed += Unload;
            }
            Fill(loaded);
        });

        void Fill(ITopPlayersListView shown)
        {
            shown.FillWith(records, viewHeaderId);
            shown.Open();
        }
    }

    private void Unload()
    {
        if (view is null) return;
        view.OnViewClosed -= Unload;
        view.Unload();
        view = null;
    }
}
