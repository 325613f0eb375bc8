using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.LoadingScreen;

public interface IProgressModel
{
    event Action<ILoadingHeroInfo> OnBecameVisible;
    event Action OnBecameInvisible;
    event Action<float> OnProgressChanged;
}

/// <summary>
/// Shows a hero while something loads. The next hero is chosen early, because drawing a picture that fills the screen takes time.
/// </summary>
public sealed class ProgressModel(
    IAssetsProvider assetsProvider,
    ResourceLibrary resources,
    IRandom<int> random,
    IProgressInfoRepository repository,
    IPreferences preferences
) : ObjectUnderProfiler, IProgressModel, IProgressIndicator
{
    private const string LastInfoKey = "LAST_LOADING_INFO",
        NextInfoKey = "NEXT_LOADING_INFO";

    private IAsset<Sprite>? currentHeroAvatar;
    private float currentProgress;
    private bool isComing;
    private bool hideWhenShown;

    public event Action<ILoadingHeroInfo>? OnBecameVisible;
    public event Action? OnBecameInvisible;
    public event Action<float>? OnProgressChanged;

    public float progress
    {
        get => currentProgress;
        set
        {
            currentProgress = value;
            OnProgressChanged?.Invoke(value);
        }
    }

    public void Show()
    {
        hideWhenShown = false;
        if (isComing)
            return;
        isComing = true;
        int index = preferences.GetInt(NextInfoKey, -1);
        // The game may have been closed while the hero was still seen.
        if (index < 0 || index >= repository.totalElements || index == preferences.GetInt(LastInfoKey, -1))
            index = SelectHero();
        IProgressInfo info = repository.GetByIndex(index);
        assetsProvider.LoadAsset<Sprite>(info.spritePath, avatar => Appear(info, index, avatar));
    }

    public void Hide()
    {
        // If loading ends before the picture is there, the screen closes as soon as it has been shown.
        hideWhenShown = isComing;
        if (isComing)
            return;
        OnBecameInvisible?.Invoke();
        // Between the city and the map only the curtain is used, so the same hero is kept for the next time.
        if (currentHeroAvatar is null)
            return;
        DropAvatar();
        PrepareNext();
    }

    private void Appear(IProgressInfo info, int index, IAsset<Sprite> avatar)
    {
        isComing = false;
        DropAvatar();
        currentHeroAvatar = avatar;
        currentProgress = 0;
        preferences.SetInt(LastInfoKey, index);
        OnBecameVisible?.Invoke(
            new LoadingHeroInfo(info.headerId, GetRandomDescriptionId(info), new SpriteLoadingHeroResource(avatar.asset))
        );
        if (hideWhenShown)
            Hide();
    }

    private void PrepareNext()
    {
        int next = SelectHero();
        preferences.SetInt(NextInfoKey, next);
        string picture = repository.GetByIndex(next).spritePath;
        resources.Prepare<Sprite>(picture[..picture.LastIndexOf('/')]);
    }

    private void DropAvatar()
    {
        currentHeroAvatar?.Release();
        currentHeroAvatar = null;
    }

    private int SelectHero()
    {
        if (repository.totalElements < 2)
            return 0;
        int last = preferences.GetInt(LastInfoKey, -1),
            index;
        do index = random.Range(0, repository.totalElements);
        while (index == last);
        return index;
    }

    private string GetRandomDescriptionId(IProgressInfo info) =>
        info.descriptionIds.Length == 0 ? "" : info.descriptionIds[random.Range(0, info.descriptionIds.Length)];

    private sealed record LoadingHeroInfo(string nameId, string descriptionId, ILoadingHeroResource renderResource) : ILoadingHeroInfo;
}
