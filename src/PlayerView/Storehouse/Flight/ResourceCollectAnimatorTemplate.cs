/*
 * Builds the animator widget in code: the view that starts flights, the table of icon counts, and
 * the factories for a flight, a glowing place and an icon. Build runs for the widget itself, while
 * AddFlight is handed over as a delegate and runs for each flight. The flight in turn gets AddGlow
 * and AddIcon, with which it makes its parts as it needs them.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.Storehouse.Flight;

internal sealed class ResourceCollectAnimatorTemplate : ViewTemplate<ResourceCollectAnimatorView>
{
    private static readonly Vector2 middle = new(.5f);

    public override string path => "Metagame/UI/Widgets/ResourceCollectAnimatorWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ResourceCollectAnimator", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add(new CanvasLayer { kind = CanvasLayerKind.Icons });
        // Rows must rise by their first number, since CalculateCount takes the first row that
        // reaches the amount. For silver, 20 gives 3 icons, 21 falls into the row of 100 and gives
        // 4, and anything over 10000 keeps the 14 of the last row. The names are matched with what
        // GetCurrencyName returns, not with currency ids.
        top.Add(
            new ResourceCollectAnimatorView
            {
                _animationTemplate = AddFlight,
                _quantityTable =
                [
                    new("silver", [new(1, 1), new(5, 2), new(20, 3), new(100, 4), new(500, 7), new(2000, 10), new(10000, 14)]),
                    new("gold", [new(1, 1), new(5, 3), new(20, 6), new(100, 10)]),
                    new("glory", [new(1, 1), new(10, 3), new(100, 6)]),
                    .. ((string[])["wood", "ore", "sulfur", "mercury", "orichalcum", "primo"]).Select(
                        name => new ResourceCollectAnimatorView.Table(name, [new(1, 1), new(5, 2), new(20, 3), new(80, 5), new(300, 8)])
                    ),
                ],
            }
        );
        return top;
    }

    /// <summary>
    /// Each flight needs an object of its own, because ResourceCollectAnimationControl destroys its
    /// object at the end.
    /// </summary>
    private static ResourceCollectAnimationControl AddFlight(Transform parent) =>
        Assembly
            .Run(() =>
            {
                SceneObject flight = parent.AddPlace("Flight").Stretch().sceneObject;
                RectTransform glows = flight.transform.AddPlace("Glows").Stretch(),
                    icons = flight.transform.AddPlace("Icons").Stretch();
                // With 0.07 seconds between icons, the 14 icons of the largest silver row have all
                // left after 13 * 0.07 = 0.91 seconds. As a flight lasts the default 1 second, the
                // last arrives after about 1.91.
                flight.Add(
                    new ResourceCollectAnimationControl
                    {
                        _ancorTemplate = AddGlow,
                        _objectTemplate = AddIcon,
                        _ancorsRoot = glows,
                        _objectsRoot = icons,
                        _deviation = 130,
                        _easing = Easing.InOutQuad,
                        _perCountDelay = .07f,
                    }
                );
                return flight;
            })
            .Get<ResourceCollectAnimationControl>();

    private static ResourceCollectAncorView AddGlow(Transform parent)
    {
        // The parts are pinned to the middle of this tiny place, so moving the place to a point
        // centres glow, icon and sparkles there.
        RectTransform place = parent.AddPlace("Glow").Pin(middle, Vector2.Zero, new(2));
        Image glow = place.AddPicture("mark/glow", 150, 150);
        glow.rectangle.Pin(middle, Vector2.Zero, new(150));
        Image icon = AddIcon(place);
        Shower sparkles = place.AddPlace("Sparkles").Pin(middle, Vector2.Zero, new(2)).sceneObject.Add<Shower>();
        // The spark picture is looked up at each throw and not while building. The short pulse
        // times still keep _endDuration above the default _canvasBeginFadeTime: the closing fade
        // waits 0.45 - 0.2 = 0.25 seconds.
        return place.sceneObject.Add(
            new ResourceCollectAncorView
            {
                _icon = icon,
                _glow = glow,
                _particles = sparkles,
                _canvasGroup = place.sceneObject.Add<CanvasGroup>(),
                particle = () => place.sceneObject.world.Picture("mark/spark"),
                _maxScale = 1.35f,
                _beginDuration = .25f,
                _endDuration = .45f,
            }
        );
    }

    /// <summary>
    /// Serves both the flying icons and the icon within a glow. The size of 34 lasts where no
    /// sprite is given; otherwise the flight or the glow sets it from the sprite.
    /// </summary>
    private static Image AddIcon(Transform parent)
    {
        RectTransform place = parent.AddPlace("Icon").Pin(middle, Vector2.Zero, new(34));
        return place.sceneObject.Add<Image>();
    }
}
