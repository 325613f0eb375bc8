/*
 * Gives the SoundSetsLoading base the voiceover creator names of the heroes on both sides of a
 * level, and logs an error for a name reported as missing.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Metagame.BattleSetup.Sounds;

/// <summary>Loads the voices of all fighters.</summary>
public sealed class VoiceoversLoadingOperation(IGameServicesProvider servicesProvider, ComponentLocator voiceoversCreatorsFolder)
    : SoundSetsLoading(servicesProvider, voiceoversCreatorsFolder)
{
    /// <summary>
    /// The last pattern also fails on null, so an id without a hero drops out quietly, just as a
    /// hero without a creator name does.
    /// </summary>
    protected override IEnumerable<string> Names(LevelConfig level) =>
        from id in (IEnumerable<string>)[.. level.player, .. level.enemy]
        where id.Length > 0
        let hero = GameService.HeroManager.GetById(id)
        where hero is { voiceoversCreatorName.Length: > 0 }
        select hero.voiceoversCreatorName;

    protected override void ReportMissing(string name) =>
        Log.Error($"Cannot load voiceovers creator from bundle {folder.bundle} at {folder.path}{name}.");
}
