using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

/// <summary>
/// A value between two others that is set by pulling a knob along a track. Listeners are only called when the value changes.
/// </summary>
public sealed class Slider : Control, IDragHandler
{
    private const int KeySteps = 20;

    private float now;
    private float least;
    private float most = 1;
    private float grip;

    public Action<float>? changed { get; set; }

    public float minValue
    {
        get => least;
        set => SetRange(value, most);
    }
    public float maxValue
    {
        get => most;
        set => SetRange(least, value);
    }
    public bool wholeNumbers { get; set; }

    public float value
    {
        get => now;
        set
        {
            float wanted = Math.Clamp(wholeNumbers ? MathF.Round(value) : value, least, MathF.Max(least, most));
            if (wanted == now)
                return;
            now = wanted;
            ShowValue();
            changed?.Invoke(now);
        }
    }

    public float share => most > least ? (now - least) / (most - least) : 0;

    /// <summary>The handle that the player pulls. It moves along the control's own width.</summary>
    public required RectTransform knob { get; init; }
    public Bar? bar { get; init; }

    private float Travel => rectangle.size.X - knob.size.X;

    public override void PointerDown(PointerEventData data)
    {
        base.PointerDown(data);
        if (!interactable || !data.isPrimary)
            return;
        // A knob that is grabbed stays under the pointer; a press elsewhere on the track makes it jump there.
        grip = knob.Contains(data.position) ? rectangle.ToLocal(data.position).X - rectangle.ToLocal(knob.worldMiddle).X : 0;
        Follow(data);
    }

    public void DragBegan(PointerEventData data) { }

    public void Dragged(PointerEventData data)
    {
        if (interactable && data.isPrimary)
            Follow(data);
    }

    public void DragEnded(PointerEventData data) { }

    protected internal override bool KeyPressed(Key key, bool isRepeated)
    {
        if (key is not (Key.Left or Key.Right))
            return false;
        value += (key == Key.Right ? 1 : -1) * (wholeNumbers ? 1 : (most - least) / KeySteps);
        return true;
    }

    protected override void Enabled()
    {
        base.Enabled();
        ShowValue();
    }

    private void Follow(PointerEventData data)
    {
        float along = rectangle.ToLocal(data.position).X - grip - rectangle.rect.Left - knob.size.X / 2;
        if (Travel > 0)
            value = least + Math.Clamp(along / Travel, 0, 1) * (most - least);
    }

    // The knob is placed by anchors alone, so that it stays right when the slider changes its width. The filling ends below the knob.
    private void ShowValue()
    {
        knob.anchorMin = knob.anchorMax = knob.pivot = new(share, .5f);
        knob.anchoredPosition = Vector2.Zero;
        if (bar is not null)
            bar.share = share;
    }

    private void SetRange(float from, float to)
    {
        (least, most) = (from, to);
        value = now;
        ShowValue(); // the share has changed in any case
    }
}
