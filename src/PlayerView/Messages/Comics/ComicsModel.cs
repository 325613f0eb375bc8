using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.PlayerView.Messages.Comics;

/// <summary>Holds the story that is told, and the pictures of the page that is seen and of the next.</summary>
public sealed class ComicsModel(IInterpreter interpreter, IAssetsProvider assetsProvider, ResourceLibrary resources) : ObjectUnderProfiler
{
    private readonly Dictionary<int, IAsset<Sprite>> loadedSprites = [];
    private IComicsStory? story;

    public event Action? OnInitializationFinished;

    /// <summary>Loads the story's first two pictures. The model is ready when both are there.</summary>
    public void Initialize(IComicsStory story)
    {
        this.story = story;
        LoadSpriteForPage(0, () => LoadSpriteForPage(1, () => OnInitializationFinished?.Invoke()));
    }

    public bool isQuiet => story?.isQuiet == true;

    public bool HasPage(int index) => GetPage(index) is not null;

    public IComicsPage? GetPage(int index) => story?.GetPageWithIndex(index);

    public string GetText(int index) => GetPage(index)!.textId is { } words ? interpreter.Translate(words) : "";

    /// <summary>Whether the picture is loaded. The screen stays black until it is.</summary>
    public bool HasPicture(int index) => loadedSprites.ContainsKey(index);

    /// <returns>None for a picture that doesn't exist. The story goes on without it.</returns>
    public Sprite? GetPicture(int index) => loadedSprites[index].asset;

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
