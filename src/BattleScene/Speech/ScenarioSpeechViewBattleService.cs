using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Status;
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
        BattleLogicStatusProvider status = SceneManager.Running.status;
        status.LockBattleLogic();
        yield return body;
        status.UnlockBattleLogic();
    }

    public bool IsTaken(Rectangle place)
    {
        const float HalfWide = .35f;
        SceneManager scene = SceneManager.Running;
        foreach (Unit unit in scene.match.units)
        {
            if (!unit.alive || scene.groundView.GetUnitById(unit) is not { } view)
                continue;
            Vector2 feet = ToScreen(view.transform.position),
                head = ToScreen(view.topPosition);
            float side = (head.Y - feet.Y) * HalfWide;
            if (place.Touches(Rectangle.Between(feet - new Vector2(side, 0), head + new Vector2(side, 0))))
                return true;
        }
        return false;

        Vector2 ToScreen(Vector3 at) => scene.cameras.main.WorldToScreen(new(at.X, at.Y));
    }

    public Sprite? FindHeroAvatar(string characterId)
    {
        if (characterId == Speakers.Nobody)
            return null;
        HudPictures pictures = SceneManager.Running.uiManager.pictures;
        return characterId == Speakers.Hero ? pictures.Find(FirstHero.avatarIcon)
            : GameService.HeroManager.heroes.Find(hero => hero.character == characterId) is { } speaker ? pictures.Find(speaker.avatarIcon)
            : pictures.FindOptional(Speakers.PortraitOf(characterId));
    }

    public string FindHeroName(string characterId) =>
        characterId == Speakers.Hero
            ? Localization.Loc(GameService.HeroManager.GetWearer(FirstHero.id)!.locShortNameId)
            : Speakers.NameOf(characterId);

    /// <summary>The hero who speaks for the player's team: the first one who is alive.</summary>
    private static HeroProperties FirstHero
    {
        get
        {
            List<Unit> team = SceneManager.Running.match.team1.units;
            return (team.Find(static unit => unit.alive) ?? team[0]).hero;
        }
    }
}
