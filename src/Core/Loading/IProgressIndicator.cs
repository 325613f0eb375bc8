namespace Viruzurive.Core.Loading;

/// <summary>The one progress of the whole game, to which every loading operation adds its share, and the screen that shows it.</summary>
public interface IProgressIndicator
{
    event Action<ILoadingHeroInfo> OnBecameVisible;

    void Show();
    void Hide();

    /// <summary>The progress from 0 to 1, which is a full bar.</summary>
    float progress { get; set; }
}
