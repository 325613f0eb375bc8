namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public interface IDailyBonusController
{
    /// <summary>Shows the week when a gift is due.</summary>
    /// <param name="callback">Called when the window has closed, or at once when there is nothing to show.</param>
    void Activate(Action? callback);
}

public sealed class DailyBonusController : ObjectUnderProfiler, IDailyBonusController
{
    private readonly IDailyBonusViewLoader viewLoader;
    private readonly IDailyBonusModel model;

    private IDailyBonusView? view;
    private Action? dailyBonusCallback;
    private bool loading, cancelLoading;

    public DailyBonusController(IDailyBonusViewLoader viewLoader, IDailyBonusModel model)
    {
        (this.viewLoader, this.model) = (viewLoader, model);
        model.OnBonusApplied += () => view?.Close();
        model.OnShowDailyBonus += Show;
        model.OnCancelOpenningDailyBonus += () => cancelLoading |= loading;
    }

    public void Activate(Action? callback)
    {
        if (!model.isDailyBonusReady)
        {
            callback?.Invoke();
            return;
        }
        dailyBonusCallback = callback;
        Show();
    }

    private void Show()
    {
        model.CountCurrentDayIndex();
        if (view is not null) Open(view);
        else if (!loading)
        {
            loading = true;
            viewLoader.LoadView(Take);
        }
    }

    private void Take(IDailyBonusView? loaded)
    {
        bool isWanted = !cancelLoading;
        loading = cancelLoading = false;
        if (loaded is null) Finish();
        else if (!isWanted) loaded.DestroyView();
        else
        {
            view = loaded;
            loaded.OnClosedButtonClicked += Apply;
            loaded.OnClosed += Close;
            loaded.OnDestroyed += Forget;
            Open(loaded);
        }
    }

    private void Open(IDailyBonusView shown)
    {
        shown.SetDailyBonusInfo(model.GetDailyBonusWeakInfo());
        shown.Open();
    }

    private void Apply() => model.ApplyBonus(view);

    private void Close(IWidget closed)
    {
        IDailyBonusView? shown = view;
        Finish();
        shown?.DestroyView();
    }

    private void Finish()
    {
        Action? callback = dailyBonusCallback;
        dailyBonusCallback = null;
        callback?.Invoke();
    }

    private void Forget()
    {
        if (view is null) return;
        view.OnClosedButtonClicked -= Apply;
        view.OnClosed -= Close;
        view.OnDestroyed -= Forget;
        view = null;
    }
}
