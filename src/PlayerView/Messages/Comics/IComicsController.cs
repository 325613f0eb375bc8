/*
 * Plays one story at a time through a model, which holds the pages, and a view, which reports by
 * events. The caller initializes the controller with a story, gives it a view and then calls Show.
 * From there the view's events drive it: a page that has appeared gets its info and sound, its
 * hiding starts by itself or by a click, and once it is hidden the next page is shown. After the
 * last page HideView closes the view, raises OnComicsFinished and resets the state for another
 * story.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>Shows a story.</summary>
public interface IComicsController
{
    event Action OnInitialized;
    event Action<IComicsController> OnComicsFinished;

    void SetView(IComicsView view);
    void Initialize(IComicsStory comicsStory);
    void Show(bool closable);
    void Reset();
}

/// <summary>Shows a story page by page. The last page stays until the player clicks.</summary>
public sealed class ComicsController(
    IComicsModel model,
    ITimeProvider timeProvider,
    IAudioPlayer audioPlayer,
    IDeviceSleepLogic? deviceSleepLogic
) : ObjectUnderProfiler, IComicsController
{
    private IComicsView? view;
    private int currentPageIndex;
    private float timeOfStartPage;
    /// <summary>
    /// True from the end of a page's appearing until its hiding starts, so clicks during either
    /// animation do nothing.
    /// </summary>
    private bool isPageShown;

    public event Action? OnInitialized
    {
        add => model.OnInitializationFinished += value;
        remove => model.OnInitializationFinished -= value;
    }

    public event Action<IComicsController>? OnComicsFinished;

    public void SetView(IComicsView view)
    {
        this.view = view;
        view.OnAppearingFinished += OnPageAppeared;
        view.OnAutoHidePage += OnAutoHidePage;
        view.OnHidingFinished += OnPageHidden;
        view.OnClick += OnTrySkipPage;
        view.OnHideButtonClicked += HideView;
        view.OnDestroyed += Release;
    }

    public void Initialize(IComicsStory comicsStory) => model.Initialize(comicsStory);

    public void Show(bool closable)
    {
        deviceSleepLogic?.NeverSleep();
        audioPlayer.loop = false;
        if (model.isQuiet)
            audioPlayer.StopPlayList();
        else
            audioPlayer.StartPlayList("comics");
        view!.Open(closable);
        view.ShowContinueText(false);
        // A story without pages ends at once, still inside this call, so OnComicsFinished may be
        // raised before Show returns.
        if (model.HasPage(0))
            ShowPage();
        else
            HideView();
    }

    public void Reset()
    {
        model.Release();
        // Release sets the field to null, so the view is kept here to be destroyed afterwards.
        IComicsView? left = view;
        Release(); // it is there until the frame ends, and may still say that a page has appeared
        left?.Destroy();
        (currentPageIndex, isPageShown, OnComicsFinished) = (0, false, null);
    }

    private void ShowPage() => view!.ShowPage(model.GetPageAppearData(currentPageIndex));

    private void OnPageAppeared()
    {
        view!.SetPageInfo(model.GetPageData(currentPageIndex));
        if (model.GetPage(currentPageIndex)!.sound is { } sound)
            audioPlayer.PlaySound(sound);
        (timeOfStartPage, isPageShown) = (timeProvider.time, true);
    }

    private void OnAutoHidePage()
    {
        if (model.HasPage(currentPageIndex + 1))
            HidePage();
        else
            view!.ShowContinueText(true);
    }

    private void OnTrySkipPage()
    {
        // With secondsToSkip of 2 and a page shown at 10, a click at 11.5 is ignored and one at
        // 12.5 hides the page.
        if (isPageShown && model.GetPage(currentPageIndex)!.secondsToSkip < timeProvider.time - timeOfStartPage)
            HidePage();
    }

    private void HidePage()
    {
        isPageShown = false;
        IComicsPage page = model.GetPage(currentPageIndex)!;
        page.transformAnimation.Stop();
        view!.HidePage(page.hidingAnimation);
    }

    private void OnPageHidden()
    {
        int left = currentPageIndex++;
        // When page 0 leaves, page 2 is loaded while page 1 is about to show. Near the end the
        // index lies past the last page, and the model has to accept that.
        model.LoadSpriteForPage(left + 2);
        model.ReleasePage(left);
        if (model.HasPage(currentPageIndex))
            ShowPage();
        else
            HideView();
    }

    private void HideView()
    {
        deviceSleepLogic?.NeverSleep();
        view?.Close();
        OnComicsFinished?.Invoke(this);
        Reset();
    }

    private void Release()
    {
        if (view is null)
            return;
        view.OnAppearingFinished -= OnPageAppeared;
        view.OnAutoHidePage -= OnAutoHidePage;
        view.OnHidingFinished -= OnPageHidden;
        view.OnClick -= OnTrySkipPage;
        view.OnHideButtonClicked -= HideView;
        view.OnDestroyed -= Release;
        view = null;
    }
}
