/*
 * Clears the progress and reloads the game into the city builder from the cleaner's callback, so
 * the reload cannot precede the clearing.
 */
using Viruzurive.Game.Metagame.Profile.Loading;

namespace Viruzurive.Game.Metagame.Profile.Settings;

public sealed class ClearProgressModel(IProgressCleaner progressCleaner, IGameStarter gameStarter) : ObjectUnderProfiler, IClearProgressModel
{
    public void ClearProgress() => progressCleaner.ClearProgress(null, () => gameStarter.ReloadGame(GameRegime.CityBuilder));
}
