namespace Viruzurive.BattleScene.Audio;

public interface IBattleSoundsLoader
{
    IEnumerator LoadCommonSoundsAndMusic();

    /// <summary>The voices of the heroes that fight, and the sounds of their spells.</summary>
    IEnumerator LoadHeroesSounds();
    void ReleaseLoadedHeroesSounds();
    void ReleaseLoadedBattleMusic();
}
