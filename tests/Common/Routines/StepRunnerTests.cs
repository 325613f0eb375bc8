/*
 * Drives routines with RunCoroutineWithoutYields, which takes their steps within one call and
 * returns whether the end was reached. A yielded enumerator is run to its end before the outer one
 * goes on, and a yielded null costs no frame. What can't end within the call is refused or cut
 * off.
 */
using Viruzurive.Common.Routines;

namespace Viruzurive.Tests.Common.Routines;

public sealed class StepRunnerTests
{
    [Fact]
    public void Nested_routines_run_to_their_end_at_once()
    {
        List<int> order = [];
        Assert.True(Outer().RunCoroutineWithoutYields());
        Assert.Equal([1, 2, 3, 4], order);

        IEnumerator Outer()
        {
            order.Add(1);
            // Inner adds 2 and 3 before Outer goes on to add 4.
            yield return Inner();
            order.Add(4);
            yield return null;
        }

        IEnumerator Inner()
        {
            order.Add(2);
            yield return null;
            order.Add(3);
        }
    }

    [Fact]
    public void A_running_handle_is_refused() =>
        Assert.Throws<InvalidOperationException>(() =>
            new object[] { new Handle() }
                .GetEnumerator()
                .RunCoroutineWithoutYields()
        );

    [Fact]
    public void A_limit_of_steps_ends_an_endless_routine()
    {
        Assert.False(Endless().RunCoroutineWithoutYields(maxYields: 100));
        // The limit shows twice: in the result false and in one logged error.
        Assert.Equal(["AiNode.CompleteVariants ~ maximum deep exceeded"], LoggedErrors.Take());

        static IEnumerator Endless()
        {
            while (true)
                yield return null;
        }
    }

    private sealed class Handle : IRoutineHandle
    {
        /// <summary>
        /// It stays false, so waiting for this handle would never end.
        /// </summary>
        public bool ended => false;
    }
}
