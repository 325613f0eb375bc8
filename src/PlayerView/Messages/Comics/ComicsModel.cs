using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>Holds the story that is told, and the pictures of the page that is seen and of the next.</summary>
public interface IComicsModel
{
    event Action? OnInitializationFinished;

    bool isQuiet { get; }

    /// <summary>Loads the story's first two pictures. The model is ready when both are there.</summary>
    void Initialize(IComicsStory story);
    bool HasPage(int index);
    IComicsPage? GetPage(int index);
    ComicsPageAppearInfo GetPageAppearData(int index);
    ComicsPageInfo GetPageData(int index);
    void LoadSpriteForPage(int index, Action? loaded = null);
    void ReleasePage(int index);
    void Release();
}

/// <summary>What the view needs to bring a page on.</summary>
/// <param name="findPicture">
/// Gives none until the picture is loaded. One that doesn't exist arrives empty, and the story goes on without it.
/// </param>
public sealed record ComicsPageAppearInfo(
    Func<IAsset<Sprite>?> findPicture,
    IComicsAnimation appearingAnimation,
    IComicsPageTransformAnimation transformAnimation
);

/// <summary>What the view needs once a page has come on.</summary>
public sealed record ComicsPageInfo(string localizedText, float secondsToShow, IComicsPageTransformAnimation transformAnimation);

public sealed class ComicsModel(IInterpreter interpreter, IAssetsProvider assetsProvider, ResourceLibrary resources)
    : ObjectUnderProfiler,
        IComicsModel
{
    private readonly Dictionary<int, IAsset<Sprite>> loadedSprites = [];
    private IComicsStory? story;

    public event Action? OnInitializationFinished;

    public void Initialize(IComicsStory story)
    {
        this.story = story;
        LoadSpriteForPage(0, () => LoadSpriteForPage(1, () => OnInitializationFinished?.Invoke()));
    }

    public bool isQuiet => story?.isQuiet == true;

    public bool HasPage(int index) => GetPage(index) is not null;

    public IComicsPage? GetPage(int index) => story?.GetPageWithIndex(index);

    public ComicsPageAppearInfo GetPageAppearData(int index)
    {
        IComicsPage page = GetPage(index)!;
        return new(() => loadedSprites.GetValueOrDefault(index), page.appearingAnimation, page.transformAnimation);
    }

    public ComicsPageInfo GetPageData(int index)
    {
        IComicsPage page = GetPage(index)!;
        return new(page.textId is { } words ? interpreter.Translate(words) : "", page.secondsToShow, page.transformAnimation);
    }

    public void LoadSpriteForPage(int index, Action? loaded = null)
    {
        if (GetPage(index) is not { } page)
        {
            loaded?.Invoke();
            return;
        }
        foreach ((int other, IAsset<Sprite> same) in loadedSprites)
            if (GetPage(other)!.spritePath == page.spritePath)
            {
                loadedSprites[index] = same;
                loaded?.Invoke();
                return;
            }
        IComicsStory asked = story!;
        // Drawing a picture takes longer than a frame, and would make the moving page before it stutter.
        resources.Prepare<Sprite>(ComicsComponentsLocator.SheetOf(page.spritePath), () =>
        {
            if (story == asked)
                assetsProvider.LoadAsset<Sprite>(page.spritePath, Keep);
        });

        void Keep(IAsset<Sprite> sprite)
        {
            if (story != asked || loadedSprites.ContainsKey(index))
            {
                sprite.Release();
                return;
            }
            loadedSprites[index] = sprite;
            loaded?.Invoke();
        }
    }

    public void ReleasePage(int index)
    {
        if (loadedSprites.Remove(index, out IAsset<Sprite>? left) && !loadedSprites.ContainsValue(left))
            left.Release();
    }

    public void Release()
    {
        foreach (IAsset<Sprite> sprite in loadedSprites.Values.Distinct())
            sprite.Release();
        loadedSprites.Clear();
        (story, OnInitializationFinished) = (null, null);
    }
}
