/*
 * Supplies portraits and names to the talk view when no battle is running. Both waiting hooks hand
 * back the body they were given, so a talk goes on without a wait. The portraits come from one
 * HudPictures that belongs to this instance, and Release lets them go.
 */
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Talks;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Heroes;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>
/// Shows the speakers of talks outside battles, where nothing delays them. The player's heroes appear in the skins that they wear now.
/// </summary>
public sealed class ScenarioSpeechViewMetagameService(IHeroesRepository heroesRepository)
    : ObjectUnderProfiler,
        IScenarioSpeechViewService,
        IReleasable
{
    private readonly HudPictures portraits = new(World.current.resources);

    private IHero? FirstHero => heroesRepository.unlockedUserHeroes.FirstOrDefault();

    public IEnumerator WhileBusySemaphore(IEnumerator body) => body;

    public IEnumerator ShowYield(IEnumerator body) => body;

    public Sprite? FindHeroAvatar(string characterId)
    {
        if (characterId == Speakers.Nobody)
            return null;
        // Speakers.Hero stands for the first unlocked hero, any other id for a hero of that
        // character. Without such a hero the id itself picks the portrait.
        IHero? hero = characterId == Speakers.Hero ? FirstHero : heroesRepository.GetFirstHeroByCharacterId(characterId);
        return portraits.FindOptional(
            Speakers.PortraitOf(hero is null ? characterId : (heroesRepository.GetActiveSkin(hero.id) ?? hero).character)
        );
    }

    public string FindHeroName(string characterId) =>
        characterId != Speakers.Hero ? Speakers.NameOf(characterId)
        : FirstHero is { } hero ? Localization.Loc(hero.shortNameId)
        : "";

    /// <summary>Releases all portraits.</summary>
    public void Release() => portraits.Release();
}
