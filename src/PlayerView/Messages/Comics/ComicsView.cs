using Viruzurive.Core.Windows.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.PlayerView.Messages.Comics;

public interface IComicsView
{
    event Action OnAppearingFinished;
    event Action OnAutoHidePage;
    event Action OnHidingFinished;
    event Action OnHideButtonClicked;
    event Action OnClick;
    event Action OnDestroyed;

    void Open(bool closable);
    void Close();
    void Destroy();

    /// <summary>Brings a page on. The screen stays black until its picture is loaded.</summary>
    void ShowPage(ComicsPageAppearInfo pageAppearInfo);

    /// <summary>Shows the page's words and starts its time.</summary>
    void SetPageInfo(ComicsPageInfo pageInfo);
    void HidePage(IComicsAnimation hidingAnimation);
    void ShowContinueText(bool active);
}

/// <summary>The window that tells a story: a wide picture that moves like film, with its words below.</summary>
public sealed class ComicsView : Widget, IComicsView, IComicsAnimationRenderer, IPointerClickHandler
{
    /// <summary>
    /// The widest shape of a picture, as width divided by height. Wider screens have black edges, since a wider picture would cut off heads
    /// and feet.
    /// </summary>
    private const float WidestPicture = 2.4f;

    private Routine? autoHide;
    private Routine? showing;

    /// <summary>The size for which the picture was last fitted: the window may be resized while a page is shown.</summary>
    private Vector2 covered;
    private float screenWidth;

    public event Action? OnAppearingFinished;
    public event Action? OnAutoHidePage;
    public event Action? OnHidingFinished;
    public event Action? OnHideButtonClicked;
    public event Action? OnClick;
    public event Action? OnDestroyed;
    public event Action<ComicsView>? OnInitialized;

    /// <summary>The window in which the picture is seen.</summary>
    public required RectTransform mainViewParent { get; init; }
    public required Image pageImage { get; init; }
    public required TextFadingEffect caption { get; init; }
    public required SceneObject continueTextGO { get; init; }
    public required Button hideButton { get; init; }

    public IReadOnlyList<Image> images => field ??= [pageImage];

    public void Open(bool closable)
    {
        hideButton.sceneObject.active = closable;
        Open();
    }

    public void Destroy()
    {
        pageImage.sprite = null;
        OnInitialized = null;
        sceneObject.Destroy();
    }

    public void ShowPage(ComicsPageAppearInfo pageAppearInfo)
    {
        showing?.Stop();
        showing = StartRoutine(Show());

        IEnumerator Show()
        {
            IAsset<Sprite>? picture;
            while ((picture = pageAppearInfo.findPicture()) is null)
                yield return null;
            pageImage.sprite = picture.asset;
            Fit();
            pageAppearInfo.transformAnimation.SetUp(pageImage.rectangle);
            pageAppearInfo.appearingAnimation.Play(this, () => OnAppearingFinished?.Invoke());
        }
    }

    public void SetPageInfo(ComicsPageInfo pageInfo)
    {
        caption.SetText(pageInfo.localizedText);
        autoHide = StartRoutine(HideAfter(pageInfo.secondsToShow));
        pageInfo.transformAnimation.Play(pageImage.transform);
    }

    public void HidePage(IComicsAnimation hidingAnimation)
    {
        autoHide?.Stop();
        hidingAnimation.Play(this, () => OnHidingFinished?.Invoke());
    }

    public void ShowContinueText(bool active) => continueTextGO.active = active;

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary)
            OnClick?.Invoke();
    }

    protected override void Created()
    {
        base.Created();
        hideButton.clicked = () => OnHideButtonClicked?.Invoke();
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        OnInitialized?.Invoke(this);
    }

    protected override void Frame()
    {
        Pressed<Key> keys = world.input.keys;
        if (state != State.Opened)
            return;
        if (mainViewParent.size != covered || sceneObject.rectangle.size.X != screenWidth)
            Cover();
        // The back key leaves the page, not the story: that is told once, and has a button of its own to be skipped.
        if (keys.WentUp(Key.Escape) || keys.WentDown(Key.Space) || keys.WentDown(Key.Right))
            OnClick?.Invoke();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        world.tweens.Kill(this);
        OnDestroyed?.Invoke();
    }

    private IEnumerator HideAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        OnAutoHidePage?.Invoke();
    }

    /// <summary>Centres the picture and makes it fill its window.</summary>
    private void Fit()
    {
        pageImage.rectangle.anchoredPosition = Vector2.Zero;
        pageImage.transform.localScale = Vector3.One;
        Cover();
    }

    private void Cover()
    {
        screenWidth = sceneObject.rectangle.size.X;
        float edge = MathF.Max(0, (screenWidth - mainViewParent.size.Y * WidestPicture) / 2);
        (mainViewParent.offsetMin, mainViewParent.offsetMax) = (
            mainViewParent.offsetMin with
            {
                X = edge,
            },
            mainViewParent.offsetMax with
            {
                X = -edge,
            }
        );
        covered = mainViewParent.size;
        Vector2 own = pageImage.sprite?.size ?? covered;
        pageImage.rectangle.sizeDelta = own * MathF.Max(covered.X / own.X, covered.Y / own.Y);
    }
}
