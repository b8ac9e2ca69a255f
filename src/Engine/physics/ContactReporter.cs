/// <summary>
/// Put on an object that wants to know what the colliders on it and below it touch. Its components then get the messages OnContactBegin,
/// OnContactStay and OnContactEnd with a <see cref="Contact2D"/> when hulls press against each other, and OnTriggerBegin,
/// OnTriggerStay and OnTriggerEnd with the other collider where one of the two is a trigger; once for each physics step.
/// </summary>
public sealed class ContactReporter : EngineComponent
{
    private readonly List<Contact2D> _contacts = [];
    private readonly List<Contact2D> _due = [];
    private readonly List<Collider2D> _colliders = [];

    public override void OnEnable() => Physics2D.Add(this);

    public override void OnDisable()
    {
        Physics2D.Remove(this);
        _contacts.Clear();
    }

    /// <summary>Finds all that is touched in this step, before the hulls bounce off.</summary>
    internal void Look(ReadOnlySpan<Push> pushes)
    {
        foreach (var contact in _contacts)
            contact.isTouching = false;

        _colliders.Clear();
        sceneObject.GetAllBelow(_colliders);
        foreach (ref readonly var push in pushes)
            if (push.isPressing)
            {
                var (first, second) = (push.firstShape.collider, push.secondShape.collider);
                if (_colliders.Contains(first))
                    Note(first, second).Measure(push.point, -push.normal, push.approach);
                else if (_colliders.Contains(second))
                    Note(second, first).Measure(push.point, push.normal, -push.approach);
            }

        foreach (var own in _colliders)
            if (own.isActiveAndEnabled)
                LookForTriggers(own);
    }

    private void LookForTriggers(Collider2D own)
    {
        var shape = own.Settled();
        var walk = Physics2D.Around(shape, Physics2D.CollisionsOf(own));
        while (walk.MoveNext())
        {
            var other = walk.current.collider;
            if ((own.isTrigger || other.isTrigger) && !other.isGone && shape.Touches(walk.current) && !_colliders.Contains(other))
                Note(own, other);
        }
    }

    internal void Tell()
    {
        // A snapshot: a handler may switch this reporter off.
        _due.Clear();
        _due.AddRange(_contacts);
        _contacts.RemoveAll(static c => !c.isTouching);
        foreach (var contact in _due)
        {
            var message = (contact.isTrigger, contact.isTouching, contact.isNew) switch
            {
                (false, true, true) => "OnContactBegin",
                (false, true, false) => "OnContactStay",
                (false, false, _) => "OnContactEnd",
                (true, true, true) => "OnTriggerBegin",
                (true, true, false) => "OnTriggerStay",
                (true, false, _) => "OnTriggerEnd",
            };
            contact.isNew = false;
            if (isGone)
                return;
            sceneObject.Send(message, contact.isTrigger ? contact.other : contact);
        }
    }

    private Contact2D Note(Collider2D own, Collider2D other)
    {
        var contact = Known(own, other);
        if (contact is null)
            _contacts.Add(contact = new Contact2D(own, other));
        contact.isTouching = true;
        return contact;
    }

    private Contact2D? Known(Collider2D own, Collider2D other)
    {
        foreach (var contact in _contacts)
            if (ReferenceEquals(contact.own, own) && ReferenceEquals(contact.other, other))
                return contact;
        return null;
    }
}
