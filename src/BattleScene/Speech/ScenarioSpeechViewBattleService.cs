/*
 * Connects written talks with the running battle: it holds the battle's logic while lines are
 * played, tells whether fighters stand where a line would go, and finds the speakers' faces and
 * names. Two speaker ids are special: Speakers.Hero stands for a member of the player's team,
 * chosen anew at each call, and Speakers.Nobody has no face.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Talks;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Speech;

/// <summary>The battle waits while somebody speaks.</summary>
public sealed class ScenarioSpeechViewBattleService : ObjectUnderProfiler, IScenarioSpeechViewService
{
    public IEnumerator WhileBusySemaphore(IEnumerator body) => SceneManager.Running.uiManager.WhileBusySemaphore(body);

    public IEnumerator ShowYield(IEnumerator body)
    {
        if (SceneManager.Get is not { status: { } status })
            yield break; // the battle was left while this talk waited for another one to end
        status.LockBattleLogic();
        yield return body;
        // Goes to the status that was locked above, even if the battle has been left meanwhile.
        status.UnlockBattleLogic();
    }

    public bool IsTaken(Rectangle place) => CoveredFighters.IsAnyIn(SceneManager.Running, place);

    public Sprite? FindHeroAvatar(string characterId)
    {
        if (characterId == Speakers.Nobody)
            return null;
        HudPictures pictures = SceneManager.Running.uiManager.pictures;
        // A hero's own icon comes before a portrait filed under the character's id. The view shows
        // no avatar for a null result.
        return characterId == Speakers.Hero ? pictures.Find(FirstHero.avatarIcon)
            : GameService.HeroManager.heroes.Find(hero => hero.character == characterId) is { } speaker ? pictures.Find(speaker.avatarIcon)
            : pictures.FindOptional(Speakers.PortraitOf(characterId));
    }

    public string FindHeroName(string characterId) =>
        characterId == Speakers.Hero ? Localization.Loc(GameService.HeroManager.GetShortNameId(FirstHero)) : Speakers.NameOf(characterId);

    /// <summary>The hero who speaks for the player's team: the first one who is alive.</summary>
    private static HeroProperties FirstHero
    {
        get
        {
            List<Unit> team = SceneManager.Running.match.team1.units;
            // Falls back to the first unit when all are dead, so the team must have at least one.
            return (team.Find(static unit => unit.alive) ?? team[0]).hero;
        }
    }
}
