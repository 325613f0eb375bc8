/*
 * Decides from the saved battle whether it can be loaded again, and supplies the loading steps if
 * so. GetDataLoadingOperations checks the session, then reads version and regime out of the raw
 * JSON before the save is read as its own type. It ends in one of three ways: steps to load, an
 * empty list for a battle resumed in the town, or a cancel. A cancel gives back boosters where
 * due, clears the save and tells the callback; since TakeBack and GiveBoostersBack read the save,
 * they have to run before it is cleared.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.Arenas;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.Online;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Game.Start.Starters;

/// <summary>
/// Goes on with the battle in which the game was closed. A battle that no longer fits this version is dropped, and the player enters the
/// game as usual.
/// </summary>
public class BattleInProgressStarter : DataLoader
{
    /// <summary>
    /// Called with true whenever no battle will be loaded here, after a cancel as well as for a
    /// battle left to the town. It may be null.
    /// </summary>
    private readonly Action<bool>? OnCancelLoadBattle;
    /// <summary>
    /// Keeps the cancel to one run, as it can be asked for both while the steps are chosen and when
    /// loading fails.
    /// </summary>
    private bool cancelled;

    public BattleInProgressStarter(IGameServicesProvider servicesProvider, float progressFactor, Action<bool>? OnCancelLoadBattle)
        : base(servicesProvider, progressFactor)
    {
        this.OnCancelLoadBattle = OnCancelLoadBattle;
        // Covers steps that were created but failed later, after GetDataLoadingOperations had
        // accepted the save.
        OnDataLoaded += success =>
        {
            if (!success)
                CancelLoadBattle();
        };
    }

    /// <summary>
    /// Without a session this is false: only a session that is there and says it is new counts.
    /// </summary>
    private bool isSessionNew => servicesProvider.Get<IGameServerSession>() is { notNew: false };

    /// <summary>The steps that set up a saved battle again and start it; null for battles that the player resumes in the town.</summary>
    internal static LoadingStep[]? StepsFor(BattleRegime regime) =>
        regime switch
        {
            BattleRegime.Warmode =>
            [
                new(.035f, static (services, share) => new ProvincesLoadingOperation(services, share)),
                new(.05f, static (services, share) => new BoostersLoadingOperation(services, share)),
                new(0, static (services, _) =>
                    new BattleWarmodeInProgressLoadingOperation(
                        services,
                        BattleInProgress.Read<WarmodeBattleSave>(services.Require<IPreferences>())
                    )
                ),
            ],
            BattleRegime.Tower =>
            [
                new(0, static (services, _) =>
                    new BattleTowerInProgressLoadingOperation(
                        services,
                        BattleInProgress.Read<TowerBattleSave>(services.Require<IPreferences>())
                    )
                ),
            ],
            BattleRegime.Survival => [new(0, static (services, _) =>
                {
                    // Read once, because the operation takes both the save and the team inside it.
                    SurvivalBattleSave save = BattleInProgress.Read<SurvivalBattleSave>(services.Require<IPreferences>());
                    return new BattleLadderInProgressLoadingOperation(services, ArenaMode.Survival, save, save.userTeam);
                })],
            BattleRegime.Coliseum =>
            [
                new(0, static (services, _) =>
                    new BattleColiseumInProgressLoadingOperation(
                        services,
                        BattleInProgress.Read<ArenaModeBattleSave>(services.Require<IPreferences>())
                    )
                ),
            ],
            BattleRegime.OnevsOne =>
            [
                new(0, static (services, _) =>
                    new BattleLadderInProgressLoadingOperation(
                        services,
                        ArenaMode.OneVsOne,
                        BattleInProgress.Read<ArenaModeBattleSave>(services.Require<IPreferences>()),
                        team: null
                    )
                ),
            ],
            BattleRegime.PvP => null,
            _ => throw new ArgumentException($"Unknown battle regime type: {regime}"),
        };

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        // In a new session the save isn't even parsed, and TakeBack isn't called.
        if (isSessionNew)
            return Cancel("the server has begun a new session");
        try
        {
            // Valid JSON that is no object, such as an array or a bare null, is turned into the
            // same exception as broken JSON.
            JsonObject save =
                JsonNode.Parse(BattleInProgress.Read(servicesProvider.Require<IPreferences>())) as JsonObject
                ?? throw new JsonException("It is no object.");
            // A missing field gives null and so a NullReferenceException, a text where a number
            // belongs an InvalidOperationException; the catch below makes a cancel of both.
            string version = save["version"]!.GetValue<string>();
            bool isOutdated = version != BattleSave.currentVersion;
            // The cast accepts any number; one without a regime is only refused by StepsFor, with
            // an ArgumentException.
            BattleRegime regime = (BattleRegime)save["battleRegime"]!.GetValue<int>();
            LoadingStep[]? steps = StepsFor(regime);
            if (steps is null)
            {
                // The player can resume such a battle in the town. If the rules have changed since, its save is dropped and it begins anew.
                if (isOutdated)
                    BattleInProgress.Clear(servicesProvider.Require<IPreferences>());
                // This isn't a cancel: boosters aren't touched, and a save of the current version
                // stays for the town.
                OnCancelLoadBattle?.Invoke(true);
                return [];
            }
            // A save of the current version goes on at once. Of the outdated ones only a Coliseum
            // battle has a chance, and TakeOverOffer is called for no other.
            if (!isOutdated || (regime == BattleRegime.Coliseum && ColiseumSaver.TakeOverOffer(servicesProvider.Require<IPreferences>())))
                return steps.Create(servicesProvider, progressFactor);
            // Comes before Cancel, which clears the save that TakeBack reads. An exception listed
            // below that is thrown in here still ends in a cancel.
            TakeBack(regime);
            return Cancel($"it belongs to the version {version}");
        }
        catch (Exception unreadable)
            when (unreadable is JsonException or NullReferenceException or InvalidOperationException or FormatException or ArgumentException
            )
        {
            // Exceptions of other kinds are not caught and reach the caller.
            return Cancel(unreadable.Message);
        }
    }

    private ILoadingOperation[] Cancel(string reason)
    {
        Log.Warning($"BattleInProgressStarter ~ the saved battle is thrown away: {reason}");
        CancelLoadBattle();
        // The empty list leaves nothing to load; the caller learns of the cancel through the
        // callback.
        return [];
    }

    private void CancelLoadBattle()
    {
        if (cancelled)
            return;
        cancelled = true;
        // In a new session the boosters come back only if IsOwn accepts the save; otherwise the
        // session is no obstacle.
        if (!isSessionNew || BattleInProgress.IsOwn(servicesProvider.Require<IPreferences>()))
            GiveBoostersBack();
        // Only after the boosters, whose indices are read from this save.
        BattleInProgress.Clear(servicesProvider.Require<IPreferences>());
        OnCancelLoadBattle?.Invoke(true);
    }

    /// <summary>
    /// A battle that an update throws away costs nothing: the player can fight it anew with all who stood there. The town leads him back to
    /// his climb or his run.
    /// </summary>
    private void TakeBack(BattleRegime regime)
    {
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        // A storage that isn't registered makes its case fail to match, and nothing is taken back.
        // PvP never comes here, since it has no steps.
        switch (regime)
        {
            case BattleRegime.Warmode: // the army takes another province after each battle, but not after half of one
                servicesProvider.Get<IWarmodeStorage>()?.SetShouldMoveActiveArmy(false);
                break;
            case BattleRegime.Tower when servicesProvider.Get<ITowerStorage>() is { } climb:
                TowerRun.TakeBackFight(climb, BattleInProgress.Read<TowerBattleSave>(preferences).userTeam);
                break;
            case BattleRegime.Survival when servicesProvider.Get<IArenaModeStorage>(nameof(ArenaMode.Survival)) is { } runs:
                SurvivalBattleSave save = BattleInProgress.Read<SurvivalBattleSave>(preferences);
                // The event in the save picks the run to which the wave and its team go back.
                LadderRun.Of(runs, save.eventId).TakeBackWave(save.userTeam);
                break;
            case BattleRegime.OnevsOne when servicesProvider.Get<IArenaModeStorage>(nameof(ArenaMode.OneVsOne)) is { } runs:
                // The list is empty because no team is taken from this save, just as StepsFor
                // passes null for it.
                LadderRun.Of(runs, BattleInProgress.Read<ArenaModeBattleSave>(preferences).eventId).TakeBackWave([]);
                break;
            case BattleRegime.Coliseum when servicesProvider.Get<IArenaModeStorage>(nameof(ArenaMode.Colliseum)) is { } runs:
                runs.SetJustSaved(BattleInProgress.Read<ArenaModeBattleSave>(preferences).eventId, true);
                break;
        }
    }

    /// <summary>What the player has taken along into a battle that he can't end is his again.</summary>
    private void GiveBoostersBack()
    {
        try
        {
            // The save is read as a Warmode one whatever its kind, and the regime is checked
            // afterwards; other battles return no boosters.
            WarmodeBattleSave save = BattleInProgress.Read<WarmodeBattleSave>(servicesProvider.Require<IPreferences>());
            if (save.battleRegime != BattleRegime.Warmode || servicesProvider.Get<IBoostersStorage>() is not { } boosters)
                return;
            // Each index in the save is marked as bought again; an empty list changes nothing.
            foreach (int index in save.boosters)
                boosters.SetBoosterBought(index, true);
        }
        catch (JsonException)
        {
            // Nobody can read what it was.
        }
    }
}
