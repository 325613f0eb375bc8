namespace Viruzurive.Core.LoadingScreen;

/// <summary>Passes the model's changes on to the loading screen. It lives as long as the model that it listens to.</summary>
public sealed class ProgressController : ObjectUnderProfiler
{
    private readonly IProgressView view;

    public ProgressController(IProgressModel model, IProgressView view)
    {
        this.view = view;
        model.OnBecameVisible += Show;
        model.OnBecameInvisible += view.Close;
        model.OnProgressChanged += progress => view.progress = progress;
    }

    private void Show(ILoadingHeroInfo info)
    {
        view.FillWith(info);
        view.progress = 0;
        view.Open();
    }
}
