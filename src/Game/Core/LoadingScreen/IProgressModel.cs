/*
 * Announces by events when loading is shown or hidden, and its progress.
 */
using Viruzurive.Game.Core.Loading;

namespace Viruzurive.Game.Core.LoadingScreen;

public interface IProgressModel
{
    event Action<ILoadingHeroInfo> OnBecameVisible;
    event Action OnBecameInvisible;
    event Action<float> OnProgressChanged;
}
