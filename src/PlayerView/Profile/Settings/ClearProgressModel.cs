/*
 * Clears the progress and then restarts the game in the city builder.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Settings;

public interface IClearProgressModel
{
    void ClearProgress();
}

public sealed class ClearProgressModel(IProgressCleaner progressCleaner, IGameStarter gameStarter)
    : ObjectUnderProfiler,
        IClearProgressModel
{
    /// <summary>
    /// The game reloads from the cleaner's callback, not right after the call.
    /// </summary>
    public void ClearProgress() => progressCleaner.ClearProgress(null, () => gameStarter.ReloadGame(GameRegime.CityBuilder));
}
