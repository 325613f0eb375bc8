using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas;
using Viruzurive.PlayerView.Profile.Records;

namespace Viruzurive.Metagame.Arenas.Window;

public interface IArenaModeView
{
    event Action OnStartButtonClicked;
    event Action OnInfoButtonClicked;

    /// <summary>Raised when the player clicks a wave's prize, with the wave's index, from 0.</summary>
    event Action<int> OnRewardClicked;
    event Action OnViewClosed;

    void Open();
    void Close();
    void SetInfo(ArenaModeFullInfo info);
    void SetPlayButtonState(ArenaEventStatus status);
}

public interface IArenaModeViewLoader
{
    void LoadView(Action<IArenaModeView?> loadedCallback);
}

/// <summary>The window of one event: its description, the prize for each wave, and the button for entering.</summary>
public sealed class ArenaModeView : Widget, IArenaModeView
{
    /// <summary>How many earlier waves stay visible before the next one.</summary>
    private const int WavesBefore = 2;

    private readonly List<ArenaModeRewardsPanel> panels = [];
    private IRecordsMarkerStateProvider? recordsMarkers;
    private string eventId = "",
        nameId = "";

    public event Action? OnStartButtonClicked;
    public event Action? OnInfoButtonClicked;
    public event Action<int>? OnRewardClicked;
    public event Action? OnViewClosed;

    /// <summary>Raised when the player wants to see the best players, with the event's id and the key of its name.</summary>
    public event Action<string, string>? OnShowTopPlayers;

    public required Label header { get; init; }
    public required Image picture { get; init; }
    public required Label description { get; init; }
    public required SceneObject priceButton { get; init; }
    public required EntrancePrice price { get; init; }
    public required SceneObject toBattleButton { get; init; }
    public required Func<Action, ArenaModeRewardsPanel> addRewards { get; init; }
    public required CustomScrollRect scroll { get; init; }

    /// <summary>Says what the prizes wait for.</summary>
    public required LocalizedText prizesNote { get; init; }
    public required SceneObject recordsMarker { get; init; }

    public void SetRecordsMarkerStateProvider(IRecordsMarkerStateProvider provider)
    {
        recordsMarkers = provider;
        Listen(() => provider.OnMarkerStateChanged += MarkerChanged, () => provider.OnMarkerStateChanged -= MarkerChanged);
    }

    public void SetInfo(ArenaModeFullInfo info)
    {
        (eventId, nameId) = (info.Config.id, info.Config.nameId);
        header.Get<LocalizedText>().key = nameId;
        description.Get<LocalizedText>().key = info.Config.shortDescriptionId;
        picture.Lend(ArenaPictures.Of(info.Config, isActive: true));
        price.Show(info.Config.price, info.isFree);
        for (int i = 0; i < Math.Max(info.Rewards.Count, panels.Count); i++)
        {
            int index = i;
            if (i == panels.Count)
                panels.Add(addRewards(() => OnRewardClicked?.Invoke(index)));
            panels[i].sceneObject.active = i < info.Rewards.Count;
            if (i < info.Rewards.Count)
                panels[i].SetInfo(info.Rewards[i], i + 1);
        }
        bool hasSome = info.Rewards.Any(static prize => prize.State == ArenaModeRewardState.Claimed);
        prizesNote.key = hasSome ? "arena/ID_PRIZES_AT_END" : "arena/ID_PRIZES_OF_FIRST_VICTORY";
        prizesNote.sceneObject.active = hasSome || info.currentWave > 1;
        StartRoutine(ScrollTo((info.currentWave - 1 - WavesBefore) / (float)info.Rewards.Count));
        recordsMarker.active = recordsMarkers?.RecordsSeenAfterUpdate(eventId) == true;
    }

    public void SetPlayButtonState(ArenaEventStatus status)
    {
        priceButton.active = status == ArenaEventStatus.Opened;
        toBattleButton.active = status == ArenaEventStatus.Started;
    }

    public void StartButtonClick() => OnStartButtonClicked?.Invoke();

    public void InfoButtonClick() => OnInfoButtonClicked?.Invoke();

    public void RecordsButtonClicked() => OnShowTopPlayers?.Invoke(eventId, nameId);

    protected override void OnBecameInactive() => OnViewClosed?.Invoke();

    /// <param name="share">The position among all waves, as a share of the list. Some of them may lie beyond the left edge.</param>
    private IEnumerator ScrollTo(float share)
    {
        yield return Wait.EndOfFrame;
        float hidden = scroll.content.size.X - scroll.viewport.size.X;
        scroll.horizontalNormalizedPosition = hidden <= 0 ? 0 : Math.Clamp(share * scroll.content.size.X / hidden, 0, 1);
    }

    private void MarkerChanged(string regimeId, bool shown)
    {
        if (regimeId == eventId)
            recordsMarker.active = shown;
    }
}

/// <summary>The prize for one wave: ticked off, next in its golden frame, or still pale.</summary>
public sealed class ArenaModeRewardsPanel : Component
{
    private const float FarAlpha = .55f;

    public required Label waveNumber { get; init; }
    public required RewardView rewards { get; init; }
    public required SceneObject doneRibbon { get; init; }
    public required SceneObject nextLayout { get; init; }
    public required CanvasGroup normalLayout { get; init; }

    /// <param name="number">The wave's number, from 1.</param>
    public void SetInfo(ArenaModeRewardInfo info, int number)
    {
        waveNumber.text = number.ToString(CultureInfo.InvariantCulture);
        rewards.reward = info.Reward;
        doneRibbon.active = info.State == ArenaModeRewardState.Claimed;
        nextLayout.active = info.State == ArenaModeRewardState.Next;
        normalLayout.alpha = info.State == ArenaModeRewardState.Future ? FarAlpha : 1;
    }
}

public sealed class ArenaModeViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IArenaModeView>(location, servicesProvider, GameData.CityBuilder),
        IArenaModeViewLoader
{
    protected override void Prepare(IArenaModeView view)
    {
        if (view is not ArenaModeView window)
            return;
        window.OnShowTopPlayers += (eventId, nameId) => servicesProvider.Require<ITopPlayersList>().ShowFor(eventId, nameId);
        window.SetRecordsMarkerStateProvider(servicesProvider.Require<IRecordsMarkerStateProvider>());
    }
}
