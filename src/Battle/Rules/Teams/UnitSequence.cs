/*
 * Walks one or two unit lists as a single sequence and, on request, skips dead units. The struct
 * holds the lists themselves, not copies, so a walk sees their present contents. Each foreach gets
 * its own enumerator, whose MoveNext runs through the first list and then swaps in the second.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Teams;

/// <summary>The units of one team or of two, all or only the living, in their order. Walking it makes no garbage.</summary>
public readonly struct UnitSequence(List<Unit> first, List<Unit>? second, bool aliveOnly) : IEnumerable<Unit>
{
    public Enumerator GetEnumerator() => new(first, second, aliveOnly);

    public bool Any()
    {
        foreach (Unit _ in this)
            return true;
        return false;
    }

    IEnumerator<Unit> IEnumerable<Unit>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(List<Unit> first, List<Unit>? second, bool aliveOnly) : IEnumerator<Unit>
    {
        private List<Unit> list = first;
        private List<Unit>? next = second;
        private int index = -1;

        public readonly Unit Current => list[index];
        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (true)
            {
                // Walking by index means that a list changed during the walk raises no exception;
                // removing a unit already passed makes the walk skip one.
                while (++index < list.Count)
                    if (!aliveOnly || list[index].alive)
                        return true;
                if (next is null)
                    return false;
                (list, next, index) = (next, null, -1);
            }
        }

        public readonly void Reset() => throw new NotSupportedException();

        public readonly void Dispose() { }
    }
}
