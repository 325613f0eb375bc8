/*
 * Builds the root object for windows: the canvas, the opening and closing animations, the shade,
 * the input blocker, the keyboard frame and the hint bubble. SimpleUIManager is added last to the
 * root and gets the shade, which it switches and moves among the siblings as widgets come and go.
 * Clicks on the shade go back to the manager.
 */
using Viruzurive.Core.Windows.Animations;

namespace Viruzurive.Core.Windows.Templates;

/// <summary>The canvas on which all windows hang, with the shade between them.</summary>
internal sealed class UIManagerTemplate : ViewTemplate<UIManager>
{
    public override string path => "Metagame/UI/UIManager";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("UIManager", parent, rectangle: true);
        top.Add<CanvasRoot>();
        top.Add(
            new ScaleWidgetAnimation
            {
                stage = WidgetAnimationStage.Open,
                scaleStart = new(.8f),
                duration = .16f,
            }
        );
        top.Add(
            new FadeWidgetAnimation
            {
                stage = WidgetAnimationStage.Close,
                alphaStart = 1,
                alphaEnd = 0,
                duration = .12f,
            }
        );

        SceneObject shade = top.transform.AddPlace("Shadow").Stretch().sceneObject;
        ColorFill shadow = shade.Add(new ColorFill { color = new(.09f, .125f, .286f, .6f), blocksPointer = true });
        // Starts switched off; the manager turns it on once a widget on the stack has fadeBack.
        shade.active = false;

        SceneObject blocker = top.transform.AddPlace("InputBlocker").Stretch().sceneObject;
        blocker.Add<TouchArea>();
        blocker.Add(new CanvasLayer { kind = CanvasLayerKind.Blocker });
        blocker.Add<InputBlocker>();
        blocker.active = false;

        SceneObject frame = top.transform.AddPlace("KeyboardFrame").Stretch().sceneObject;
        frame.Add(new CanvasLayer { kind = CanvasLayerKind.Indicators });
        frame.Add(new KeyboardFrame { sprite = top.world.Picture("window/focus") });

        top.transform.AddHintBubble();
        // The shade must exist before the manager, which takes it at creation, and the manager
        // before the shade's button, which calls it. topWidgetSiblingLevel stays 0, so the shade
        // is moved right to the end of the siblings before the widgets above it are placed.
        SimpleUIManager manager = top.Add(new SimpleUIManager { shadow = shadow });
        shade.Add(new Button { clicked = manager.OnBackgroundClick });
        return top;
    }
}
