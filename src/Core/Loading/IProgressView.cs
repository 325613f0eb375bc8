namespace Viruzurive.Core.Loading;

/// <summary>The loading screen. It stays when all windows are closed.</summary>
public interface IProgressView
{
    /// <summary>Fully open, not on its way.</summary>
    bool isShown { get; }

    void Open();
    float progress { get; set; }
    void Close();
    void FillWith(ILoadingHeroInfo info);
}
