/*
 * Tells where the sounds of a battle lie in the Resources bundle.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Metagame.BattleSetup.Sounds;

public sealed class BattleSoundsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator battleCommonSoundsCreatorLocator => new(Bundle.Resources, "Audio/GroupCreators/Battle");
    /// <summary>
    /// Ends in a slash, as a folder does: the name of a file still has to be added.
    /// </summary>
    public ComponentLocator battleMusicLocator => new(Bundle.Resources, "Audio/HeroesMusic/");
    public ComponentLocator soundsCreatorsFolderLocator => new(Bundle.Resources, "Audio/GroupCreators/");
}
