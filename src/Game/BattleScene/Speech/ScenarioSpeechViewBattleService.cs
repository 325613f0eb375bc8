/*
 * Lets scenario speech play within the running battle, which it looks up afresh on each call.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.BattleScene.Status;

namespace Viruzurive.Game.BattleScene.Speech;

/// <summary>The battle waits while somebody speaks.</summary>
public sealed class ScenarioSpeechViewBattleService : ObjectUnderProfiler, IScenarioSpeechViewService
{
    public IEnumerator WhileBusySemaphore(IEnumerator body) => SceneManager.Running.uiManager.WhileBusySemaphore(body);

    public IEnumerator ShowYield(IEnumerator body)
    {
        // Kept for the whole speech, so that the unlock reaches the same provider as the lock,
        // even if another battle runs by then.
        BattleLogicStatusProvider status = SceneManager.Running.status;
        status.LockBattleLogic();
        yield return body;
        status.UnlockBattleLogic();
    }

    /// <summary>
    /// Null if no hero plays that character.
    /// </summary>
    public Sprite? FindHeroAvatar(string characterId) =>
        GameService.HeroManager.heroes.Find(hero => hero.character == characterId) is { } speaker ? SceneManager.Running.uiManager.pictures.Find(speaker.avatarIcon) : null;
}
