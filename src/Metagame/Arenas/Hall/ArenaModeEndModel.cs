using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>Gives the prizes for a run in one event. The run is over once the player has them.</summary>
public sealed class ArenaModeEndModel(
    IArenaModeStorage storage,
    IArenaModeEventConfig config,
    IArenaEventAccessProvider provider,
    IRewardsModel rewardsModel,
    IRewardBuilder rewardBuilder,
    IInterpreter interpreter,
    IClock clock
) : ObjectUnderProfiler, IBattleRegimeEndModel
{
    public event Action? OnRewardsApplied;

    public int achievedLevelNo => wave + 1;
    public string headerLocalizationKey => "arena/ID_ARENA_MODE_RESULTS";
    public string reachedLocalizationKey => isWon ? "arena/ID_DRAFT_ALL_WAVES_COMPLETED" : "arena/ID_SURVIVAL_WAVE_REACHED";
    public bool isBestResult => storage.GetBestWave(provider.id) < wave;
    public bool showEndRegimeMessage => isClosed && !isOver && storage.IsEventCanBeContinued(provider.id);
    public bool isRewardReady => wave >= 0 && (isOver || isClosed || !storage.IsEventCanBeContinued(provider.id));
    public string endRegimeMessage =>
        string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate("arena/ID_ARENA_EVENT_ENDED"),
            interpreter.Translate(config.nameId)
        );

    private int wave => storage.GetCurrentWave(provider.id);

    /// <summary>Whether all waves are won. Only a draft has a last one.</summary>
    private bool isWon => provider.mode == ArenaMode.Colliseum && wave >= config.totalWaves;

    /// <summary>Whether the run has been lost, given up or won to its end.</summary>
    private bool isOver => isWon || storage.GetJustFinished(provider.id);

    /// <summary>Whether the run's event has closed. A run only counts in the opening in which it began.</summary>
    private bool isClosed =>
        provider.closestEvent is not { isAccessOpened: true } opening || storage.GetLastGameTime(provider.id) < opening.startTime;

    public static ArenaModeEndModel Of(IArenaEventAccessProvider provider, IGameServicesProvider services)
    {
        string mode = provider.mode.ToString();
        return new(
            services.Require<IArenaModeStorage>(mode),
            services.Require<IConfigsRepository>().GetConfig<IArenaModeConfig>(mode)!.GetEventConfigBy(provider.id)!,
            provider,
            services.Require<IRewardsModel>(),
            services.Require<IRewardBuilder>(),
            services.Require<IInterpreter>(),
            services.Require<IClock>()
        );
    }

    /// <summary>Shows the prizes: one for every wave that was won, and one that everybody gets.</summary>
    public void ShowRewards() =>
        rewardsModel.ActivateFor(
            rewardBuilder.BuildFrom([.. Enumerable.Range(0, Math.Min(wave, config.totalWaves) + 1).Select(config.GetRewardForWave)]),
            Placement.None,
            "",
            granted: Finish,
            closed: () => OnRewardsApplied?.Invoke()
        );

    private void Finish()
    {
        storage.ApplyAchievedResult(provider.id, wave, clock.gameTime);
        provider.CloseEvent();
    }
}
