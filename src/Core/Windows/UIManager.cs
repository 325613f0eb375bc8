using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Animations;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Windows;

/// <summary>
/// The times that tell touches apart, in seconds: the longest gap within a double click, and the time after which a press is a hold.
/// </summary>
public interface ITouchThreholdsProvider
{
    float doubleClick { get; }
    float hold { get; }
}

/// <summary>The one place that every widget reports to. It survives changes of the scene.</summary>
public abstract class UIManager : ReleasableComponent, ITouchThreholdsProvider
{
    internal const float DefaultThreshold = .5f;

    private const double SurprisedFingerSeconds = .4,
        SurprisedKeySeconds = 1;

    [ThreadStatic]
    private static UIManager? globalInstance;

    /// <summary>The manager of the world that runs on this thread; one is made when there is none.</summary>
    public static UIManager main => Existing(World.current) ?? (globalInstance = new SceneObject("SimpleUIManager").Add<SimpleUIManager>());

    /// <summary>The animations of widgets that have none of their own.</summary>
    public WidgetAnimation? openWidgetAnimation { get; private set; }
    public WidgetAnimation? closeWidgetAnimation { get; private set; }

    public IAudioPlayer? audioPlayer { get; set; }

    /// <summary>The purse from which the windows' offers are paid; none before the player has one.</summary>
    public IPayer? payer { get; set; }
    public virtual float doubleClick { get; set; } = DefaultThreshold;
    public virtual float hold { get; set; } = DefaultThreshold;

    /// <summary>
    /// Whether the back key has closed a window in this frame, or was meant for one that is gone. It must do nothing else then.
    /// </summary>
    public abstract bool tookBackKey { get; protected set; }

    /// <summary>Whether a curtain hides the screen, or has begun to fall because the player leaves the place.</summary>
    public abstract bool isCurtainShut { get; }

    /// <summary>
    /// Called when a window has opened by itself right after the player has done something, such as closing the one before. What he
    /// clicks or answers with Enter in its first moment was meant for that one, and must buy nothing here. A window that comes after a
    /// pause needs no call. An open one that begins to sell something else, or at a higher price, does.
    /// </summary>
    public void Surprise() => Surprise(SurprisedKeySeconds);

    /// <summary>The same for a window that only wants to be read: Enter can buy nothing there, and closes it as soon as a click.</summary>
    internal void SurpriseReader() => Surprise(SurprisedFingerSeconds);

    public abstract void MakeTopMost(IWidget widget);
    public abstract void SetShadowParent(Transform parent);
    public abstract void CloseAllWidgets();

    /// <summary>Arranges the widgets again, after one has changed its look while it was open.</summary>
    internal abstract void Arrange();
    internal abstract bool Holds(IWidget widget);

    /// <summary>Takes a destroyed widget off the stack, whether it was closed before or not.</summary>
    internal abstract void Forget(IWidget widget);

    internal static UIManager? Existing(World world)
    {
        if (!globalInstance.Exists() || globalInstance.world != world)
            globalInstance = world.scenes.Find<UIManager>();
        return globalInstance;
    }

    private void Surprise(double keySeconds)
    {
        world.pointers.ForgetPresses();
        world.pointers.IgnorePresses(SurprisedFingerSeconds);
        world.keyboard.IgnoreEnter(keySeconds);
    }

    protected override void Created()
    {
        if (transform.parent is null)
            world.scenes.SurviveLoads(sceneObject);
        foreach (WidgetAnimation own in sceneObject.components.OfType<WidgetAnimation>())
            if (own.animationStage == WidgetAnimationStage.Open)
                openWidgetAnimation ??= own;
            else
                closeWidgetAnimation ??= own;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (globalInstance == this)
            globalInstance = null;
    }
}
