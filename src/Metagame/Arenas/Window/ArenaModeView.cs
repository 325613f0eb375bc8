/*
 * Shows one arena event in a window and turns the player's clicks into C# events for the code that
 * opened it. SetInfo fills in texts, picture, price and prizes and remembers the event's id, while
 * SetPlayButtonState separately decides which button or note is seen. When the window has loaded,
 * its loader connects it to the list of top players and to the provider of records markers. The
 * remembered id links these: marker changes are compared with it, and the records button passes it
 * on.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.PlayerView.Rewards;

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
    /// <summary>
    /// Null until SetRecordsMarkerStateProvider is called. SetInfo then simply hides the marker.
    /// </summary>
    private IRecordsMarkerStateProvider? recordsMarkers;
    /// <summary>
    /// SetInfo sets both from the same config, so the records button can't pass on the id of one
    /// event with the name of another.
    /// </summary>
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

    /// <summary>The note in the place of both buttons once the event has closed.</summary>
    public required SceneObject closedNote { get; init; }
    public required PrizeStrip prizes { get; init; }

    /// <summary>The note that prizes are given only at the end of the run.</summary>
    public required SceneObject prizesWaitNote { get; init; }
    public required SceneObject recordsMarker { get; init; }

    public void SetRecordsMarkerStateProvider(IRecordsMarkerStateProvider provider)
    {
        recordsMarkers = provider;
        // The second action must remove the very handler that the first one adds, or the provider
        // would go on calling this window.
        Listen(() => provider.OnMarkerStateChanged += MarkerChanged, () => provider.OnMarkerStateChanged -= MarkerChanged);
    }

    public void SetInfo(ArenaModeFullInfo info)
    {
        (eventId, nameId) = (info.Config.id, info.Config.nameId);
        header.Get<LocalizedText>().key = nameId;
        description.Get<LocalizedText>().key = info.Config.shortDescriptionId;
        picture.Lend(ArenaPictures.Of(info.Config, isActive: true));
        price.Show(info.Config.price, info.isFree);
        // Prizes are numbered from 1 for display, so the reward at index 0 becomes number 1.
        // RewardClick takes the index from 0, so the two mustn't be mixed up.
        prizes.Show([.. info.Rewards.Select(static (prize, index) => new PrizeAhead(index + 1, prize.Reward, PlaceOf(prize.State)))]);
        // Hidden during wave 1 and shown from wave 2 on.
        prizesWaitNote.active = info.currentWave > 1;
        // Needs the id set above. This gives only the marker's state at the time of the call;
        // later changes come through MarkerChanged.
        recordsMarker.active = recordsMarkers?.RecordsSeenAfterUpdate(eventId) == true;
    }

    /// <summary>
    /// Each of the three statuses shows one object and hides the other two. Any other status would
    /// hide all three.
    /// </summary>
    public void SetPlayButtonState(ArenaEventStatus status)
    {
        priceButton.active = status == ArenaEventStatus.Opened;
        toBattleButton.active = status == ArenaEventStatus.Started;
        closedNote.active = status == ArenaEventStatus.Closed;
    }

    public void RewardClick(int index) => OnRewardClicked?.Invoke(index);

    public void StartButtonClick() => OnStartButtonClicked?.Invoke();

    public void InfoButtonClick() => OnInfoButtonClicked?.Invoke();

    public void RecordsButtonClicked() => OnShowTopPlayers?.Invoke(eventId, nameId);

    /// <summary>
    /// Tied to the window becoming inactive and not to a button, so listeners hear of it however
    /// the window was made inactive.
    /// </summary>
    protected override void OnBecameInactive() => OnViewClosed?.Invoke();

    /// <summary>
    /// Any state besides Claimed and Next counts as Far, so a newly added state would be shown that
    /// way without an error.
    /// </summary>
    private static PrizePlace PlaceOf(ArenaModeRewardState state) =>
        state switch
        {
            ArenaModeRewardState.Claimed => PrizePlace.Won,
            ArenaModeRewardState.Next => PrizePlace.Next,
            _ => PrizePlace.Far,
        };

    /// <summary>
    /// The provider names the regime that changed. A change for another event is ignored, as the
    /// marker belongs to the one shown.
    /// </summary>
    private void MarkerChanged(string regimeId, bool shown)
    {
        if (regimeId == eventId)
            recordsMarker.active = shown;
    }
}

public sealed class ArenaModeViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IArenaModeView>(location, servicesProvider, GameData.CityBuilder),
        IArenaModeViewLoader
{
    protected override void Prepare(IArenaModeView view)
    {
        // The records event and the marker's provider aren't part of IArenaModeView, so another
        // implementation of it is left unconnected.
        if (view is not ArenaModeView window)
            return;
        // The list is looked up at each click, so it needn't be registered when the window loads.
        // The marker's provider below is needed at once.
        window.OnShowTopPlayers += (eventId, nameId) => servicesProvider.Require<ITopPlayersList>().ShowFor(eventId, nameId);
        window.SetRecordsMarkerStateProvider(servicesProvider.Require<IRecordsMarkerStateProvider>());
    }
}
