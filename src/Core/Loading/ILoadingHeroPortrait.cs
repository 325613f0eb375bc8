namespace Viruzurive.Core.Loading;

public interface ILoadingHeroPortrait
{
    /// <summary>The portrait's component of this kind, or none when it has none.</summary>
    T? GetHeroRenderingComponent<T>()
        where T : class;
}
