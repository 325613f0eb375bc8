/*
 * Shows the window for choosing where saves are kept and hands the answer to the callback given to
 * Show. View and callback are held only until Answer clears them.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void SavesTypeSelectedDelegate(bool localOnly);

public interface ISaveTypeSelector
{
    void Show(SavesTypeSelectedDelegate? selectedCallback);
}

public sealed class SaveTypeSelector(ISaveTypeSelectorViewLoader viewLoader) : ObjectUnderProfiler, ISaveTypeSelector
{
    private ISaveTypeSelectorView? view;
    private SavesTypeSelectedDelegate? selectedCallback;

    public void Show(SavesTypeSelectedDelegate? selectedCallback)
    {
        this.selectedCallback = selectedCallback;
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null)
            {
                // Without a window the player can't agree to remote saves, so the answer is local
                // only.
                Answer(true);
                return;
            }
            view = loaded;
            view.OnSaveTypeSelected += Answer;
            view.Show();
        });
    }

    private void Answer(bool localOnly)
    {
        // Copied because the fields are cleared before the call; the callback may then call Show
        // again without losing its new state.
        SavesTypeSelectedDelegate? callback = selectedCallback;
        view?.Destroy();
        (view, selectedCallback) = (null, null);
        callback?.Invoke(localOnly);
    }
}
