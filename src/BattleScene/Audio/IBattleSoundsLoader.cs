using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.BattleScene.Audio;

public interface IBattleSoundsLoader
{
    IEnumerator LoadCommonSoundsAndMusic();

    /// <summary>Loads the voices of the heroes that fight, and the sounds of their spells.</summary>
    /// <param name="level">The level with its current fighters: each wave of the arena has others.</param>
    IEnumerator LoadHeroesSounds(LevelConfig level);
    void ReleaseLoadedHeroesSounds();
    void ReleaseLoadedBattleMusic();
}
