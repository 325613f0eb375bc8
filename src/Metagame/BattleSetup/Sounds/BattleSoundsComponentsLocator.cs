/*
 * Names where the battle's sounds lie; the two folder paths end in a slash because loaders append
 * a name directly.
 */
namespace Viruzurive.Metagame.BattleSetup.Sounds;

public sealed class BattleSoundsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator battleCommonSoundsCreatorLocator => new("Audio/GroupCreators/Battle");
    public ComponentLocator battleMusicLocator => new("Audio/HeroesMusic/");
    public ComponentLocator soundsCreatorsFolderLocator => new("Audio/GroupCreators/");
}
