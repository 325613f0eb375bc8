namespace Viruzurive.Core.Loading;

/// <summary>The loading screen. It stays when all windows are closed.</summary>
public interface IProgressView
{
    /// <summary>Whether the loading screen is completely open.</summary>
    bool isShown { get; }

    void Open();
    float progress { get; set; }
    void Close();
    void FillWith(ILoadingHeroInfo info);
}
