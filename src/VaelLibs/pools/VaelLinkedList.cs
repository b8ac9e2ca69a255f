/// <summary>A linked list that can be sorted and thinned out in place.</summary>
public class VaelLinkedList<T> : LinkedList<T>
{
    public void RemoveIf(Predicate<T> match)
    {
        for (var node = First; node != null;)
        {
            var next = node.Next;
            if (match(node.Value))
                Remove(node);
            node = next;
        }
    }

    public void ForEach(Action<T> action)
    {
        foreach (var value in this)
            action(value);
    }

    /// <summary>Equal values keep their order, and every node its value.</summary>
    public void Sort(Comparison<T> comp)
    {
        var nodes = new List<LinkedListNode<T>>();
        for (var node = First; node != null; node = node.Next)
            nodes.Add(node);

        Clear();
        foreach (var node in nodes.OrderBy(n => n.Value, Comparer<T>.Create(comp)))
            AddLast(node);
    }
}
