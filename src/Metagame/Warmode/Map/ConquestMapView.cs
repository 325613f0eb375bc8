using Viruzurive.Core.Screens;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.PlayerView.MainScreen;
using MetagameView = Viruzurive.PlayerView.MainScreen.MetagameView;

namespace Viruzurive.Metagame.Warmode.Map;

/// <summary>Turns touches on the map into touches on provinces. Nothing under the fog reacts.</summary>
public abstract class ConquestMapView : MetagameView, IConquestMapView
{
    private const float LessonsBegin = .15f; // seconds after the map is the player's

    private IMessageDialog? messageDialog;
    private IQuestionDialog? questionDialog;
    private ITouchProvider? touchProvider;
    private IFogOfWar? fogOfWar;
    private bool handleTouches;
    private bool isReady;
    private Vector2? earlyTouch;

    public event Action? OnExit;
    public event Action<int>? OnProvinceTouched;
    public event Action? OnViewDestroyed;

    protected IProvincesGrid? provincesGrid { get; private set; }

    public void SetDialogs(IMessageDialog message, IQuestionDialog question) => (messageDialog, questionDialog) = (message, question);

    public void SetTouchProvider(ITouchProvider provider) => touchProvider = provider;

    public void SetForOfWar(IFogOfWar fog) => fogOfWar = fog;

    public void SetGrid(IProvincesGrid grid)
    {
        provincesGrid = grid;
        grid.OnSimulateTouch += SimulateTouch;
    }

    public void NoteEarlyTouch() => earlyTouch = world.input.position;

    public void CatchUp()
    {
        isReady = true;
        if (earlyTouch is not null)
            StartRoutine(Touch());

        IEnumerator Touch()
        {
            yield return Wait.Seconds(LessonsBegin);
            if (earlyTouch is { } at && handleTouches && touchProvider is not null && !world.pointers.IsOverInterface(at))
                TouchAt(touchProvider.TranslateToWorldSpace(at));
            earlyTouch = null;
        }
    }

    /// <summary>Tells that the player leaves the map. The screen itself is removed together with its regime.</summary>
    public override void Close() => OnExit?.Invoke();

    public virtual void UpdateProvincesBoundaries() => provincesGrid?.UpdateBoundaries();

    public virtual void AddProvinceCurrency(int provinceId, string currencyId, int limit) =>
        provincesGrid?.AddProvinceCurrency(provinceId, currencyId, limit);

    public virtual void SetProvinceCurrencyAmount(int provinceId, string currencyId, int amount) =>
        provincesGrid?.SetProvinceCurrencyAmount(provinceId, currencyId, amount);

    public virtual void SetProvinceBelongToUser(int provinceId, bool belong) => provincesGrid?.SetBelongToUser(provinceId, belong);

    public virtual void ShowMessageId(string messageId, Action? messageClosedCallback) =>
        messageDialog?.ShowMessageId(messageId, messageClosedCallback);

    public virtual void ShowMessage(string message, Action? messageClosedCallback) =>
        messageDialog?.ShowMessage(message, messageClosedCallback);

    public virtual void ShowQuestion(string questionId, Action<bool> answeredCallback) =>
        questionDialog?.ShowQuestionId(questionId, answeredCallback);

    protected void Exit() => Close();

    /// <summary>An army or a badge was touched.</summary>
    protected abstract void ProcessTouchAt(ITouchData touchedProvinceData);

    protected override void Created()
    {
        base.Created();
        if (UIManager.main is IWidgetsStatusProvider windows)
            Listen(() => windows.OnWidgetBecameTop += BecameTop, () => windows.OnWidgetBecameTop -= BecameTop);
    }

    protected override void OnBecameActive() => handleTouches = true;

    protected override void OnBecameInactive() => handleTouches = false;

    protected override void Frame()
    {
        if (handleTouches && touchProvider?.GetTouchDown() is { } touch)
            TouchAt(touch);
    }

    private void TouchAt(Vector2 touch)
    {
        if (provincesGrid?.HandleTouchAt(touch.X, touch.Y) is not { } data)
            return;
        if (fogOfWar?.Contains(data.provinceId) == true)
        {
            if (!isReady)
                NoteEarlyTouch(); // the fog may be about to burn there
            return;
        }
        if (data.touchedPart == TouchedPart.Province)
            OnProvinceTouched?.Invoke(data.provinceId);
        else
            ProcessTouchAt(data);
    }

    /// <summary>Once a window has opened over the map, what was wanted before is out of date. One that only lets the player wait doesn't count.</summary>
    private void BecameTop(IWidget top)
    {
        if (top is not (IMetagameView or IWaitDialog))
            earlyTouch = null;
    }

    protected override void Destroyed()
    {
        if (provincesGrid is not null)
            provincesGrid.OnSimulateTouch -= SimulateTouch;
        base.Destroyed();
        OnViewDestroyed?.Invoke();
    }

    // The tutorial has passed on a click at a province.
    private void SimulateTouch(int provinceId, Vector2 screenPosition)
    {
        if (
            touchProvider?.TranslateToWorldSpace(screenPosition) is { } at
            && provincesGrid?.HandleTouchAt(at.X, at.Y)?.provinceId == provinceId
        )
            OnProvinceTouched?.Invoke(provinceId);
    }
}
