// Fields of a fixture begin anew for each test.
[assembly: FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
