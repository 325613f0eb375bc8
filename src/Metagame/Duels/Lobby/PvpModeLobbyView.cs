/*
 * Stands between the duels' logic and the elements of the lobby's window. Data comes in through
 * FillWith and the Set and Show methods, which pass it on to the views for teams, rank, bonus and
 * rule. The player's wishes go out as events, and those about moving heroes are raised by
 * PvpTeamsView itself. The unlocker and the storage of unseen battles are given after creation;
 * their setters subscribe, and Release takes the handlers off again.
 */
using System.Globalization;
using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.Rules;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>
/// The events tell what the player wants, the methods change what he sees. The events for ranks,
/// history and the choice of a bonus are only on the class, so whoever handles those needs
/// PvpModeLobbyView itself.
/// </summary>
public interface IPvpModeLobbyView
{
    event Action? OnViewClosed;
    event Action? OnStartBattle;
    event Action<string, Alignment>? OnShowHeroInfo;
    event Action? OnHideHeroInfo;
    event Action<string>? OnAddHeroToAttackTeam;
    event Action<string>? OnRemoveHeroFromAttackTeam;
    event Action<string>? OnAddHeroToDefendTeam;
    event Action<string>? OnRemoveHeroFromDefendTeam;
    event Action? OnShowWeeklyModifierInfo;

    /// <param name="readyToCollect">The coats that are earned and can be taken.</param>
    void FillWith(IPvpLobbyInfo info, IReadOnlyList<string> readyToCollect);
    void AddHeroToAttackTeam(string heroId);
    void RemoveHeroFromAttackTeam(string heroId);
    void AddHeroToDefendTeam(string heroId);
    void RemoveHeroFromDefendTeam(string heroId);
    void SetWeeklyModifierInfo(IWeeklyModifierInfo modInfo);
    void SetChampionshipProgress(IPvpChampionshipProgressInfo info);
    void ShowHeroHealth(IPvpHeroHealthInfo healthInfo);
    void Open();
}

/// <summary>The lobby's window with the player's two teams and his rank. All other windows of the duels are reached from here.</summary>
public sealed class PvpModeLobbyView : Widget, IPvpModeLobbyView
{
    /// <summary>The hero who stands first as soon as she has joined the player.</summary>
    private const string FirstHero = "S_SHIELDMAID";

    /// <summary>
    /// These three are null until their setters have been called, and the methods that use them
    /// check for that.
    /// </summary>
    private IHeroesUnlocker? heroesUnlocker;
    private IInfoWidget? infoWidget;
    private IUnwatchedPvpBattlesStorage? unwatchedBattlesStorage;

    public event Action? OnViewClosed;
    public event Action? OnStartBattle;
    public event Action<string, Alignment>? OnShowHeroInfo;
    public event Action? OnHideHeroInfo;
    public event Action? OnShowRanksProgress;
    public event Action? OnShowLastBattleResults;
    public event Action? OnSelectDefendersTeamBonus;
    public event Action? OnShowWeeklyModifierInfo;

    /// <summary>
    /// This and the next three events keep no handlers here. They hand them to teamsView, which
    /// raises the events, so adding and removing must both go through the same pair.
    /// </summary>
    public event Action<string>? OnAddHeroToAttackTeam
    {
        add => teamsView.OnAddAttackTeamHero += value;
        remove => teamsView.OnAddAttackTeamHero -= value;
    }

    public event Action<string>? OnRemoveHeroFromAttackTeam
    {
        add => teamsView.OnRemoveAttackTeamHero += value;
        remove => teamsView.OnRemoveAttackTeamHero -= value;
    }

    public event Action<string>? OnAddHeroToDefendTeam
    {
        add => teamsView.OnAddDefendersTeamHero += value;
        remove => teamsView.OnAddDefendersTeamHero -= value;
    }

    public event Action<string>? OnRemoveHeroFromDefendTeam
    {
        add => teamsView.OnRemoveDefendersTeamHero += value;
        remove => teamsView.OnRemoveDefendersTeamHero -= value;
    }

    public required PvpTeamsView teamsView { get; init; }
    public required DefendersBonusIconView activeDefendersBonusView { get; init; }
    public required WeeklyModifierIconView activeWeeklyModifierView { get; init; }
    public required PvpModeLobbyRankInfoView rankView { get; init; }

    /// <summary>The marker that somebody has attacked while the player was away.</summary>
    public required EventMarker logsMarker { get; init; }

    /// <summary>
    /// Subscribes so that a hero unlocked while the lobby exists is unlocked in the list without a
    /// new FillWith. Call it once: Release takes the handler off the last unlocker only.
    /// </summary>
    public void SetHeroesUnlocker(IHeroesUnlocker unlocker)
    {
        heroesUnlocker = unlocker;
        unlocker.OnHeroUnlocked += teamsView.UnlockForPvpMode;
    }

    public void SetInfoWidget(IInfoWidget widget) => infoWidget = widget;

    public void SetUnwatchedBattlesStorage(IUnwatchedPvpBattlesStorage storage)
    {
        unwatchedBattlesStorage = storage;
        storage.OnUnwatchedBattlesAmountChanged += logsMarker.SetEventsTotal;
        // The event tells only of later changes, so the present number is shown at once.
        logsMarker.SetEventsTotal(storage.unwatchedBattlesTotal);
    }

    /// <summary>
    /// The unlocker and the storage come from outside. Without this they would go on holding and
    /// calling the parts of a released window.
    /// </summary>
    public override void Release()
    {
        if (heroesUnlocker is not null)
            heroesUnlocker.OnHeroUnlocked -= teamsView.UnlockForPvpMode;
        if (unwatchedBattlesStorage is not null)
            unwatchedBattlesStorage.OnUnwatchedBattlesAmountChanged -= logsMarker.SetEventsTotal;
        base.Release();
    }

    /// <summary>
    /// Can be called again, as groups and health are cleared first. The portraits come before the
    /// teams, because a team is filled by hero id and the loop is what ties an id to its portrait.
    /// </summary>
    public void FillWith(IPvpLobbyInfo info, IReadOnlyList<string> readyToCollect)
    {
        teamsView.ClearSkinsGroups();
        teamsView.ClearAttackTeamHealth();
        foreach ((int order, IPvpHeroInfo hero) in info.userHeroes.Index())
        {
            hero.avatar.ConnectToPortrait(teamsView.SetUserHeroPortrait(hero.id, order));
            // A hero whose skinId is her own id is the plain one. With id B and skinId A it is a
            // coat, and the next line puts B into the group of A.
            teamsView.SetHeroTitle(hero.id, hero.nameId, hero.level, isCoat: hero.skinId != hero.id);
            teamsView.AddHeroToSkinGroup(hero.id, hero.skinId);
            if (hero.unlockedForPvp)
            {
                teamsView.UnlockForPvpMode(hero.id);
                continue;
            }
            teamsView.LockForPvpMode(hero.id);
            // Reached only for locked heroes, as the others have left through continue. The mark
            // is set to false as well as true, so an old one disappears when the list is filled
            // again.
            teamsView.ShowNotification(hero.id, readyToCollect.Contains(hero.id));
        }
        // Done after the loop, when the portraits have their places, since SetUserHeroPortrait
        // gives each hero the place from the list.
        teamsView.MoveHeroTop(FirstHero);
        foreach (string hero in info.attackTeam)
            teamsView.AddHeroToAttackTeam(hero);
        foreach (string hero in info.defendersTeam)
            teamsView.AddHeroToDefendersTeam(hero);
        StartRoutine(teamsView.ScrollToFirstUnlockedSkin());
    }

    /// <summary>
    /// Plays the sound of a hero who is put in place. FillWith calls teamsView directly instead, so
    /// opening the lobby with full teams stays silent.
    /// </summary>
    public void AddHeroToAttackTeam(string heroId)
    {
        teamsView.AddHeroToAttackTeam(heroId);
        audioPlayer?.PlaySound("set_hero_to_cell");
    }

    public void AddHeroToDefendTeam(string heroId)
    {
        teamsView.AddHeroToDefendersTeam(heroId);
        audioPlayer?.PlaySound("set_hero_to_cell");
    }

    public void RemoveHeroFromAttackTeam(string heroId) => teamsView.RemoveHeroFromAttackTeam(heroId);

    public void RemoveHeroFromDefendTeam(string heroId) => teamsView.RemoveHeroFroDefendersTeam(heroId);

    public void SetWeeklyModifierInfo(IWeeklyModifierInfo modInfo) => activeWeeklyModifierView.FillWith(modInfo);

    public void SetChampionshipProgress(IPvpChampionshipProgressInfo info) => rankView.FillWith(info);

    public void SetDefendersActiveBonusInfo(IDefendersBonusInfo bonusInfo) => activeDefendersBonusView.FillWith(bonusInfo);

    public void ShowHeroHealth(IPvpHeroHealthInfo healthInfo) => teamsView.SetHeroesGroupHealth(healthInfo);

    public void PlayButtonClicked() => OnStartBattle?.Invoke();

    /// <summary>
    /// The attacks count as seen once the history is asked for. The marker isn't changed here: it
    /// follows the storage's event.
    /// </summary>
    public void HistoryButtonClick()
    {
        if (unwatchedBattlesStorage is not null)
            unwatchedBattlesStorage.unwatchedBattlesTotal = 0;
        OnShowLastBattleResults?.Invoke();
    }

    public void ShowSeasonInfo() => OnShowRanksProgress?.Invoke();

    public void ShowWeeklyModifierInfo() => OnShowWeeklyModifierInfo?.Invoke();

    /// <summary>
    /// Does nothing as long as no info widget has been set.
    /// </summary>
    public void ShowPvpInfo() => infoWidget?.ShowWithTextId("pvp/ID_PVP_MODE_INFO_HEADER", "pvp/ID_PVP_MODE_INFO_DESCRIPTION");

    public void DefendersBonusButtonClicked() => OnSelectDefendersTeamBonus?.Invoke();

    /// <summary>
    /// A click and a hold both show the hero's details, but only the end of a hold asks to hide
    /// them.
    /// </summary>
    protected override void Created()
    {
        base.Created();
        teamsView.OnHeroClicked += ShowHeroInfo;
        teamsView.OnHeroHold += ShowHeroInfo;
        teamsView.OnHeroHoldFinished += () => OnHideHeroInfo?.Invoke();
    }

    /// <summary>
    /// Raised whenever the window becomes inactive and not by the close button itself, so listeners
    /// needn't know how it was closed.
    /// </summary>
    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        OnViewClosed?.Invoke();
    }

    private void ShowHeroInfo(string heroId) => OnShowHeroInfo?.Invoke(heroId, Alignment.Center);
}

/// <summary>Shows the player's rank, and how far it is to the next one.</summary>
public sealed class PvpModeLobbyRankInfoView : ComponentUnderProfiler
{
    public required Image picture { get; init; }
    public required LocalizedText header { get; init; }
    public required Label currentRankLabel { get; init; }
    public required Label nextRankLabel { get; init; }
    public required LocalizedText gloryPoints { get; init; }
    public required Bar rankProgress { get; init; }
    public required SceneObject maxRankAchievedLabel { get; init; }

    /// <summary>
    /// Ranks count down to 1, which is the best. At rank 5 the labels show 5 and 4 with the bar
    /// between them; at rank 1 both labels and the bar are hidden and the text for the top rank
    /// appears.
    /// </summary>
    public void FillWith(IPvpChampionshipProgressInfo info)
    {
        picture.Lend(DuelPictures.View(info.rankLevel));
        header.SetParameter("RANK", Localization.Loc(info.rankNameId));
        bool isBest = info.currentRank == 1;
        // The best rank decides first, whatever was lost. Below it, null means the plain text,
        // while any number, even 0, selects the text about lost points.
        gloryPoints.key =
            isBest ? "pvp/ID_LOBBY_GLORY_BEST"
            : info.lostPoints is null ? "pvp/ID_LOBBY_GLORY"
            : "pvp/ID_LOBBY_GLORY_LESS";
        // The three parameters are set for each of the keys, so the choice above needs no cases
        // here. A missing loss is written as 0.
        gloryPoints.SetParameter("POINTS", info.gloryPointsTotal.ToString(CultureInfo.InvariantCulture));
        gloryPoints.SetParameter("NEXT", info.nextRankPoints.ToString(CultureInfo.InvariantCulture));
        gloryPoints.SetParameter("LOST", (info.lostPoints ?? 0).ToString(CultureInfo.InvariantCulture));
        maxRankAchievedLabel.active = isBest;
        rankProgress.sceneObject.active = currentRankLabel.sceneObject.active = nextRankLabel.sceneObject.active = !isBest;
        currentRankLabel.Get<LocalizedText>().SetParameter("RANK", info.currentRank.ToString(CultureInfo.InvariantCulture));
        // At rank 1 this gives 0, which nobody sees because the label was hidden above.
        nextRankLabel.text = (info.currentRank - 1).ToString(CultureInfo.InvariantCulture);
        rankProgress.share = info.rankProgress;
    }
}
