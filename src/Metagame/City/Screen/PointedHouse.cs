using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.City.Houses;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>Shows the name of the house on which the mouse rests.</summary>
public sealed class PointedHouse : Component
{
    private const float Below = .3f;
    private const float AboveButtons = .16f; // of the screen's height

    private ICityBuildingView? found;
    private Camera? camera;

    /// <summary>The label that shows the name.</summary>
    public required LocalizedText houseName { get; init; }

    /// <summary>Finds the house at a point of the town; none while windows lie above it.</summary>
    public Func<Vector2, ICityBuildingView?>? find { get; set; }

    /// <summary>Gives the key of a house's name.</summary>
    public Func<string, string>? nameOf { get; set; }

    private SceneObject Slip => houseName.transform.parent!.sceneObject;

    protected override void Created() => Slip.active = false;

    protected override void Frame()
    {
        if (find is null || nameOf is null || !camera.Exists() && (camera = Camera.Main(world)) is null)
            return;
        Vector2 mouse = world.input.position;
        ICityBuildingView? now = world.input.hasMouse && !world.pointers.IsOverInterface(mouse) ? find(camera.ScreenToWorld(mouse)) : null;
        if (now != found)
        {
            found = now;
            Slip.active = now is not null;
            if (now is not null)
                houseName.key = nameOf(now.name);
        }
        if (now is not null)
        {
            Vector2 place = camera.WorldToScreen(now.position - new Vector2(0, Below));
            // A house may stand across the screen's edge; its name shouldn't.
            float half = Slip.rectangle.size.X * Slip.transform.lossyScale.X / 2;
            float across = MathF.Max(half, MathF.Min(place.X, world.view.width - half));
            Slip.transform.position = new(across, MathF.Max(place.Y, world.view.height * AboveButtons), 0);
        }
    }
}
