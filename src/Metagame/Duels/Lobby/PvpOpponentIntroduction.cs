using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>
/// Shows the player whom the server has found, before the duel begins. He fights, asks once for somebody else, or stays in the lobby. Whom he
/// doesn't visit costs him nothing: the server counts a duel from its first turn.
/// </summary>
public sealed class PvpOpponentIntroduction(
    IPvpOpponentFinder finder,
    IPvpModeStorage storage,
    IPvpOpponentHeroesBuilder heroesBuilder,
    IDefendersBonusInfoRepository bonuses,
    IPvpHeroesInfoDisplay heroesInfoDisplay,
    ViewLoader<PvpOpponentView> viewLoader
) : ObjectUnderProfiler, IPvpOpponentSelector
{
    private readonly KeptView<PvpOpponentView> window = new(viewLoader.LoadView);
    private IPvpOpponentData? met;
    private bool hasAsked;
    private Action? fight;

    public void SelectOpponent(PvpOpponentFoundDelegate selectedCallback)
    {
        // Who comes back finds the same town: otherwise he would go on looking until its guards are weak.
        if (met is { } waiting)
            Introduce(waiting, selectedCallback);
        else
            finder.SearchForOpponent(found => Introduce(found, selectedCallback));
    }

    private void Introduce(IPvpOpponentData found, PvpOpponentFoundDelegate selectedCallback)
    {
        IHero[] heroes = [.. (found.defenders ?? []).Select(heroesBuilder.BuildHeroFrom).OfType<IHero>()];
        // The first duel is a lesson, which leads straight into it. A town that has sent nobody is met by the player's own team.
        if (!storage.startTutorialCompleted || heroes.Length == 0)
        {
            selectedCallback(found);
            return;
        }
        met = found;
        fight = () =>
        {
            (met, hasAsked) = (null, false);
            selectedCallback(found);
        };
        window.Use(
            shown =>
            {
                shown.FillWith(found, heroes, found.bonus is { } bonus ? bonuses.GetInfoFor(bonus.bonusId, bonus.bonusLevel) : null);
                shown.somebodyElse.active = !hasAsked;
                shown.Open();
            },
            loaded =>
            {
                loaded.OnFight += () => fight?.Invoke();
                loaded.OnSomebodyElse += () =>
                {
                    (met, hasAsked) = (null, true);
                    SelectOpponent(selectedCallback);
                };
                loaded.OnShowHeroInfo += hero => heroesInfoDisplay.ShowHeroInfo(hero, Alignment.Center);
            },
            missing: fight
        );
    }
}

/// <summary>The window of a town that the player may visit: who guards its gate, and what the duel is about.</summary>
public sealed class PvpOpponentView : Widget
{
    private const string LineBreak = "<br>";

    private IReadOnlyList<IHero> heroes = [];

    public event Action? OnFight;
    public event Action? OnSomebodyElse;
    public event Action<IHero>? OnShowHeroInfo;

    public required Label town { get; init; }

    /// <summary>What the town's mayor has to say.</summary>
    public required Label mayor { get; init; }
    public required ImageMiniAvatarView[] guards { get; init; }
    public required DefendersBonusIconView bonus { get; init; }
    public required Label stake { get; init; }

    /// <summary>The button that asks for another town.</summary>
    public required SceneObject somebodyElse { get; init; }

    public void FillWith(IPvpOpponentData opponent, IReadOnlyList<IHero> heroes, IDefendersBonusInfo? gate)
    {
        this.heroes = heroes;
        string[] words = opponent.cityName.Split(LineBreak, 2);
        (town.text, mayor.text) = (words[0], words.Length > 1 ? words[1] : "");
        mayor.sceneObject.active = mayor.text.Length > 0;
        for (int i = 0; i < guards.Length; i++)
        {
            guards[i].sceneObject.active = i < heroes.Count;
            if (i >= heroes.Count)
                continue;
            heroes[i].miniAvatarResource.ConnectToPortrait(guards[i]);
            guards[i].title?.ShowWith(heroes[i].shortNameId.Length > 0 ? heroes[i].shortNameId : heroes[i].nameId, heroes[i].currentLevel);
        }
        bonus.sceneObject.active = gate?.shortInfo is not null;
        bonus.FillWith(gate);
        stake.text = PvpBattleInjection.TellStake(Localization.Loc("pvp/ID_DUEL_STAKE"), opponent.victoryPoints, opponent.losePoints);
    }

    public void Fight()
    {
        CloseInstantly();
        OnFight?.Invoke();
    }

    public void AskForSomebodyElse()
    {
        CloseInstantly();
        OnSomebodyElse?.Invoke();
    }

    protected override void Created()
    {
        base.Created();
        for (int i = 0; i < guards.Length; i++)
        {
            int place = i;
            guards[i].disabledDoubleClick = true;
            guards[i].OnClicked += _ => OnShowHeroInfo?.Invoke(heroes[place]);
        }
    }
}
