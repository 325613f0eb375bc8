using Viruzurive.Core.Screens;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Grid;
using MetagameView = Viruzurive.PlayerView.MainScreen.MetagameView;

namespace Viruzurive.Metagame.Warmode.Map;

/// <summary>Turns touches on the map into touches on provinces. Nothing under the fog reacts.</summary>
public abstract class ConquestMapView : MetagameView, IConquestMapView
{
    private IMessageDialog? messageDialog;
    private IQuestionDialog? questionDialog;
    private ITouchProvider? touchProvider;
    private IFogOfWar? fogOfWar;
    private bool handleTouches;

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

    /// <summary>Tells that the player leaves the map. The screen itself is removed together with its regime.</summary>
    public override void Close() => OnExit?.Invoke();

    /// <summary>In a slow frame the back key comes before the answer to a touch. It is meant for what that opens, and the map stays.</summary>
    public override void GoBack()
    {
        if (FindTouched() is null)
            Close();
    }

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

    protected override void OnBecameActive() => handleTouches = true;

    protected override void OnBecameInactive() => handleTouches = false;

    protected override void Frame()
    {
        if (FindTouched() is not { } data)
            return;
        if (data.touchedPart == TouchedPart.Province)
            OnProvinceTouched?.Invoke(data.provinceId);
        else
            ProcessTouchAt(data);
    }

    protected override void Destroyed()
    {
        if (provincesGrid is not null)
            provincesGrid.OnSimulateTouch -= SimulateTouch;
        base.Destroyed();
        OnViewDestroyed?.Invoke();
    }

    private ITouchData? FindTouched() =>
        handleTouches
        && touchProvider?.GetTouchDown() is { } touch
        && provincesGrid?.HandleTouchAt(touch.X, touch.Y) is { } data
        && fogOfWar?.Contains(data.provinceId) != true
            ? data
            : null;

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
