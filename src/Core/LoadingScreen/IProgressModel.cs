/*
 * Announces what the loading screen has to follow; ProgressController passes each event on to the
 * view.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressModel
{
    event Action<ILoadingHeroInfo> OnBecameVisible;
    event Action OnBecameInvisible;
    event Action<float> OnProgressChanged;
}
