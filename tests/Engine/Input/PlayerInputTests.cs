/*
 * Checks how posted input turns into the state of a frame. Records wait until Advance, which makes
 * them the current frame's records and updates pointers, keys and touches; what went down or up
 * lasts for that one frame. Tests therefore post first, advance, and only then ask.
 */
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.Engine.Input;

public sealed class PlayerInputTests
{
    private static readonly Vector2 place = new(3, 4);

    private readonly PlayerInput input = new();

    [Theory]
    [InlineData(Pointer.Left)]
    [InlineData(0)]
    public void A_click_within_one_frame_goes_down_and_up(int pointer)
    {
        input.Post(InputRecord.Press(place, pointer));
        input.Post(InputRecord.Release(place, pointer));
        input.Advance();
        // Down and up are both true though the pointer is no longer held, so a click shorter than
        // a frame is not lost.
        Assert.Equal((true, false, true), State());
        Assert.Equal([InputKind.Press, InputKind.Release], input.records.ToArray().Select(record => record.Kind));

        input.Advance();
        Assert.Equal((false, false, false), State());
        Assert.True(input.records.IsEmpty);

        (bool, bool, bool) State() =>
            (input.pointers.WentDown(Pointer.Left), input.pointers.IsHeld(Pointer.Left), input.pointers.WentUp(Pointer.Left));
    }

    [Fact]
    public void A_held_key_goes_down_once()
    {
        input.Post(InputRecord.KeyDown(Key.Backspace));
        input.Advance();
        input.Post(InputRecord.KeyDown(Key.Backspace, isRepeated: true));
        input.Advance();
        Assert.Equal((false, true), (input.keys.WentDown(Key.Backspace), input.keys.IsHeld(Key.Backspace)));
        // The repeat still arrives as a record, though the key does not go down again.
        Assert.Equal(1, input.records.Length);
    }

    [Fact]
    public void A_quick_tap_still_shows_both_phases()
    {
        input.Post(InputRecord.Press(place, pointer: 1));
        input.Post(InputRecord.Move(place * 2, pointer: 1));
        input.Post(InputRecord.Release(place * 2, pointer: 1));
        List<Touch> seen = [];
        for (int frame = 0; frame < 3; frame++)
        {
            input.Advance();
            seen.AddRange(input.touches);
        }
        // Press and move join in the first frame: the touch begins at (6, 8), having moved by (3,
        // 4). Its end waits for the second frame, and the third has no touch.
        Assert.Equal([new(1, place * 2, place, TouchPhase.Began), new(1, place * 2, default, TouchPhase.Ended)], seen);
    }
}
